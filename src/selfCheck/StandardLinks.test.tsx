/*
 * Presses the link of a standard twice within one tick and checks which viewer got which url. The
 * preview module and `links.open` all report to one mock, so a single list of calls shows viewer,
 * url and order together. The service is played too, and must have been asked only once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { links } from '@/platform/links';
import { playServices } from '../../jest/services';
import { StandardLinks } from './StandardLinks';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
const mockShow = jest.fn(async (_viewer: string, _url: string) => {});
jest.mock('@/ui/components/preview/previews', () => ({
  previewImage: ({ url }: { url: string }) => mockShow('image', url),
  previewPdf: ({ url }: { url: string }) => mockShow('pdf', url),
  previewVideo: ({ url }: { url: string }) => mockShow('video', url),
}));

test.each([
  [{ fileType: 'IMG', imageUrls: ['a.png', 'b.png'] }, [['image', 'a.png']]],
  [{ fileType: 'PDF', fileUrl: 'a.pdf' }, [['pdf', 'a.pdf']]],
  [{ fileType: 'VIDEO', fileUrl: 'a.mp4' }, [['video', 'a.mp4']]],
  [{ fileType: 'EXCEL', fileUrl: 'a.xlsx' }, [['link', 'a.xlsx']]],
  [{ fileType: 'IMG', imageUrls: [] }, []],
  [undefined, []],
])('the standard %j is shown in its own viewer, once for two taps', async (content, shown) => {
  mockShow.mockClear();
  jest.spyOn(links, 'open').mockImplementation((url) => mockShow('link', url));
  const sent = playServices(() => ({ code: 200, result: { content } }));
  render(<StandardLinks sopId="s1" />);
  const tap = () => fireEvent.press(screen.getByText('参考标准'));
  tap();
  tap();
  // A timer fires after the pending promise callbacks, so the answer has reached the viewer before
  // the calls are compared.
  await act(() => new Promise((resolve) => setTimeout(resolve)));
  expect(mockShow.mock.calls).toEqual(shown);
  expect(sent).toHaveLength(1);
});
