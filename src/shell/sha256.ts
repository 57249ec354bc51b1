import { sha256 as digest } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';

/** The text's digest as the user service takes passwords: SHA-256 in lowercase hexadecimal. */
export const sha256 = (text: string) => bytesToHex(digest(utf8ToBytes(text)));
