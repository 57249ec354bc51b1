/*
 * Checks which parameters come out of route texts, including repeated, empty and undecodable ones.
 */
import { getUrlParams } from './vortaUtils';

// In `a=&a=2` the earlier empty string is falsy, so '2' replaces it without forming a list.
test.each([
  [undefined, {}],
  ['home', {}],
  ['x&quit=true', {}],
  ['x?a=1&a=2&a=3', { a: ['1', '2', '3'] }],
  ['x?a=&a=2', { a: '2' }],
  ['x?=5&b', { b: '' }],
  ['x?c=%E4%B8%AD&a=%E4%B8', { c: '中', a: '%E4%B8' }],
  ['x?d=1=2', { d: '1' }],
  ['x?e=1?f=2', { e: '1' }],
  ['x?constructor=1&constructor=2', { constructor: ['1', '2'] }],
])('%s gives %j', (url, params) => {
  expect(getUrlParams(url)).toEqual(params);
});
