import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { Portal } from '@/ui/components/portal/Portal';
import { type KitApp, setKitApp } from '@/ui/kitApp';
import { press } from '../../../../jest/user';
import type { UploadItem } from '../types';
import { _Preview, type PreviewHandle } from './Preview';
import type { ViewerProps } from './types';

/** Like the real one, it keeps to the picture that it was opened with. */
jest.mock('./ImagePreview', () => {
  const { useState } = jest.requireActual<typeof import('react')>('react');
  return {
    ImagePreview: ({ target }: ViewerProps) => `ImagePreview ${useState(target.previewPath)[0]}`,
  };
});
jest.mock('./VideoPreview', () => ({ VideoPreview: () => 'VideoPreview' }));
jest.mock('./PdfPreview', () => ({ PdfPreview: () => 'PdfPreview' }));

afterEach(() => setKitApp('main'));

const Own = () => <Text>自定</Text>;

const open = (item: Partial<UploadItem>) => {
  const viewer = createRef<PreviewHandle>();
  const target: UploadItem = { key: 'a', status: 'done', name: '文件', ...item };
  render(
    <>
      <_Preview ref={viewer} list={[target]} customPreview={{ image: Own, dwg: Own }} />
      <Portal.Host />
    </>,
  );
  act(() => viewer.current?.preview(target));
  return viewer;
};

const refusal = '此文件暂不支持预览';

test.each<[KitApp, Partial<UploadItem>, string]>([
  ['main', { previewPath: 'https://a.test/a.jpeg?x=1#.pdf' }, 'ImagePreview'],
  ['main', { previewPath: '/private/a.jpg' }, 'ImagePreview'],
  ['main', { previewPath: 'https://a.test/a.pdf' }, 'PdfPreview'],
  ['main', { previewPath: 'https://a.test/a.docx' }, refusal],
  ['main', { previewPath: 'https://a.test/a', type: 'video' }, 'VideoPreview'],
  ['main', { previewPath: 'https://a.test/a.MP4' }, refusal],
  ['main', { previewPath: 'https://a.test/a', type: 'image' }, '自定'],
  ['main', { previewPath: 'https://a.test/a.png', type: 'image' }, 'ImagePreview'],
  ['main', { previewPath: 'https://a.test/a.dwg' }, '自定'],
  ['main', { type: 'image' }, refusal],
  ['vorta', { previewPath: 'https://a.test/a.MP4' }, 'VideoPreview'],
  ['vorta', { previewPath: 'https://a.test/a', type: 'video' }, refusal],
])('the %s app opens %j in %s', async (app, item, viewer) => {
  setKitApp(app);
  open(item);
  expect(JSON.stringify(screen.toJSON())).toContain(viewer);
  expect(screen.queryByText('文件') !== null).toBe(app === 'vorta');
  await press(screen.getByLabelText('关闭'));
  expect(JSON.stringify(screen.toJSON())).not.toContain(viewer);
});

test('a photo opened while another slides away is the one shown', () => {
  const viewer = open({ previewPath: '/a.jpg' });
  fireEvent.press(screen.getByLabelText('关闭'));
  act(() => viewer.current?.preview({ key: 'b', status: 'done', previewPath: '/b.jpg' }));
  expect(JSON.stringify(screen.toJSON())).toContain('ImagePreview /b.jpg');
});
