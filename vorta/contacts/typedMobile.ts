import { halfWidth } from '@/ui/halfWidth';

const length = 11;

/** The digits of a mobile number, which may be pasted as phones write it: +86 138 0001 0001. */
export const typedMobile = (text: string, held: string) => {
  const digits = halfWidth(text)
    .replace(/\D/g, '')
    .replace(/^86(?=1)/, '');
  // A digit too many in the middle would push out the last one.
  return digits.length > length && held.length === length ? held : digits.slice(0, length);
};
