/*
 * Presses the standard link on a real screen, with the service and the viewers replaced, and
 * checks which viewer gets which address. It also covers the time between press and reply, in
 * which a user may tap again or go on to another screen.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { StandardLinks } from './StandardLinks';

/**
 * The name has to begin with `mock`, or Jest refuses its use in the factory below. The factory
 * wraps it in functions because it may run before this constant is set.
 */
const mockShow = jest.fn(async (_viewer: string, _url: string) => {});
jest.mock('@/ui/components/preview/previews', () => ({
  previewImage: ({ url }: { url: string }) => mockShow('image', url),
  previewPdf: ({ url }: { url: string }) => mockShow('pdf', url),
  previewVideo: ({ url }: { url: string }) => mockShow('video', url),
}));

const Check = () => <StandardLinks sopId="s1" />;
const open = () => openScreens({ TaskDetail: Check, TaskRemark: '备注' }, [{ name: 'TaskDetail' }]);

beforeEach(() => mockShow.mockClear());

test.each([
  [{ fileType: 'IMG', imageUrls: ['a.png', 'b.png'] }, [['image', 'a.png']]],
  [{ fileType: 'PDF', fileUrl: 'a.pdf' }, [['pdf', 'a.pdf']]],
  [{ fileType: 'VIDEO', fileUrl: 'a.mp4' }, [['video', 'a.mp4']]],
  [{ fileType: 'EXCEL', fileUrl: 'a.xlsx' }, [['link', 'a.xlsx']]],
  [{ fileType: 'IMG', imageUrls: [] }, []],
  [undefined, []],
])('the standard %j is shown in its own viewer, once for two taps', async (content, shown) => {
  jest.spyOn(links, 'open').mockImplementation((url) => mockShow('link', url));
  const sent = playServices(() => ({ code: 200, result: { content } }));
  open();
  // Not awaited, so the second press comes while the first query is still under way; one request
  // in `sent` shows that it was ignored.
  fireEvent.press(screen.getByText('参考标准'));
  await press('参考标准');
  expect(mockShow.mock.calls).toEqual(shown);
  expect(sent).toHaveLength(1);
});

test('a standard that comes late does not cover the screen to which the user has gone on', async () => {
  playServices(() => ({ code: 200, result: { content: { fileType: 'PDF', fileUrl: 'a.pdf' } } }));
  open();
  fireEvent.press(screen.getByText('参考标准'));
  // Pushed before the reply is let in, so the standard arrives when its screen is already covered.
  act(() => navigation.dispatch(StackActions.push('TaskRemark')));
  await settle();
  expect(screen.getByText('备注')).toBeOnTheScreen();
  expect(mockShow).not.toHaveBeenCalled();
});
