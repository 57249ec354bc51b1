import { passwordPattern, phonePattern } from './rules';

test.each([
  ['13800138000', true],
  ['12800138000', false],
  ['1380013800', false],
  ['138001380000', false],
])('phone number %s: %s', (phone, fits) => expect(phonePattern.test(phone)).toBe(fits));

test.each([
  ['abc12!', true],
  ['abc 12', true],
  ['中文ab12', true],
  ['abc123', false],
  ['ab12!', false],
  ['abcdefgh1234567!', true],
  ['abcdefgh12345678!', false],
])('password %s: %s', (password, fits) => expect(passwordPattern.test(password)).toBe(fits));
