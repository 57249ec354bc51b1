import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
import { useSummaryDrafts } from './useSummaryDrafts';

test.each([
  ['is there again for its writer', 1, { '7 patrol': '后厨整洁' }],
  ['is not shown to another user', 2, {}],
])('a summary that was being written when the login ended %s', (_, next, found) => {
  useAuth.getState().signIn({ shUserId: 1 });
  useSummaryDrafts.setState({ '7 patrol': '后厨整洁' });
  resetLogin();
  expect(useSummaryDrafts.getState()).toEqual({});
  useAuth.getState().signIn({ shUserId: next });
  expect(useSummaryDrafts.getState()).toEqual(found);
  resetLogin();
});
