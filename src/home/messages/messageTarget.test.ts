/*
 * Checks that messageTarget picks between web page and route, and how it merges the query of a
 * link with the separate parameters.
 */
import { messageTarget } from './messageTarget';

// Where both name a key the query wins, so `id` is '7' and not 1. `id=7=8` keeps '7', and what
// follows a second question mark is dropped.
test.each([
  ['https://example.com/a/b_c', undefined, 'WebView', { customUrl: 'https://example.com/a/b_c' }],
  ['news.example.cn', undefined, 'WebView', { customUrl: 'news.example.cn' }],
  // A query makes it a route, which nobody knows.
  ['https://example.com/a?b=1', undefined, 'https://example.com/a', { b: '1' }],
  ['ReportCenter', undefined, 'ReportCenter', undefined],
  ['ReportCenter', { tab: 1 }, 'ReportCenter', { tab: 1 }],
  [
    'TaskDetail?id=7&mode=view',
    '{"id":1,"from":"msg"}',
    'TaskDetail',
    { id: '7', from: 'msg', mode: 'view' },
  ],
  ['TaskDetail?open&id=7=8?x=1', '', 'TaskDetail', { open: undefined, id: '7' }],
])('%s with %j leads to %s', (url, params, route, expected) => {
  expect(messageTarget(url, params)).toEqual({ route, params: expected });
});

// `{id` is not valid JSON, and the error of JSON.parse reaches the caller.
test('parameters that cannot be read are refused', () => {
  expect(() => messageTarget('TaskDetail', '{id')).toThrow();
});
