import { gcm } from '@noble/ciphers/aes.js';
import { bytesToHex, bytesToUtf8, hexToBytes, managedNonce, utf8ToBytes } from '@noble/ciphers/utils.js';
import { sha256 } from '@noble/hashes/sha2.js';
import { randomText } from '@/platform/random';
import { useAuth } from './stores/useAuth';

/** Closes what is sealed while nobody is logged in. */
const runSecret = randomText(32);

/** The login's token closes the texts, so the companion pages, which know it from their cookie, can seal too. */
const cipher = () => managedNonce(gcm)(sha256(utf8ToBytes(useAuth.getState().token ?? runSecret)));

/** Seals a value in a text that only this login can read: the nonce, then the AES-GCM cipher text, in hex. */
export const encrypt = (value: unknown) => bytesToHex(cipher().encrypt(utf8ToBytes(JSON.stringify(value))));

/** Gives back what was sealed; fails for any other text. */
export const decrypt = <Value>(text: string): Value =>
  JSON.parse(bytesToUtf8(cipher().decrypt(hexToBytes(text))));
