/*
 * Opens the picture viewer on a mixed list and turns its pages by scroll events, to check where it
 * starts and when it reports a new picture.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { settle } from '../../../../jest/user';
import type { UploadItem } from '../types';
import { ImagePreview } from './ImagePreview';

const item = (name: string, key = name): UploadItem => ({
  key,
  name,
  status: 'done',
  previewPath: `https://a.test/${name}`,
});
/**
 * The viewer leaves out the gap and the PDF, so its pages are a.png, c.jpg and d.JPEG, and page 2
 * is list[4].
 */
const list = [item('a.png'), undefined, item('b.pdf'), item('c.jpg'), item('d.JPEG')];

const open = (target: UploadItem) => {
  const onChangeCurrent = jest.fn();
  render(<ImagePreview target={target} list={list} onClose={jest.fn()} onChangeCurrent={onChangeCurrent} />);
  const layout = { x: 0, y: 0, width: 300, height: 600 };
  // The pager is not rendered until the viewer has a width, so this layout event must come before
  // the search for it.
  fireEvent(screen.root, 'layout', { nativeEvent: { layout } });
  const pager = screen.UNSAFE_getByProps({ pagingEnabled: true });
  fireEvent(pager, 'layout', { nativeEvent: { layout } });
  const turnTo = async (page: number) => {
    fireEvent.scroll(pager, { nativeEvent: { contentOffset: { x: page * 300, y: 0 } } });
    await settle(120);
  };
  return { onChangeCurrent, turnTo };
};

// Told of a change only, the pager says nothing when it is turned to the page where it stands.
test.each([
  ['its key', item('c.jpg'), 1],
  ['its address, when the list was made anew', item('c.jpg', 'new'), 1],
  ['the first picture, when it is none of them', item('b.pdf'), 0],
])('opens at %s', async (_name, target, page) => {
  const { onChangeCurrent, turnTo } = open(target);
  await turnTo(page);
  await settle(200);
  expect(onChangeCurrent).not.toHaveBeenCalled();
  await turnTo(2);
  // The viewer's 200 ms count from the moment the pager reports the page, which the wait in turnTo
  // covers.
  await settle(199);
  expect(onChangeCurrent).not.toHaveBeenCalled();
  await settle(1);
  expect(onChangeCurrent.mock.calls).toEqual([[list[4]]]);
});
