import { camera } from '@/platform/camera';
import type { CameraAnswer } from '@/platform/camera/types';
import { cropPicker } from '@/platform/cropPicker';
import { documentPicker } from '@/platform/documentPicker';
import { host as phoneFiles } from '@/platform/files/index.web';
import { phone } from '@/platform/phone';
import { photoDrawing } from '@/platform/photoDrawing';
import { type KitApp, setKitApp } from '@/ui/kitApp';
import { playServices } from '../../../../jest/services';
import type { ComposedPickerOptions } from '../types';
import '..';
import { composedPicker } from './composedPicker';

const setUp = (change: Partial<ComposedPickerOptions> = {}) => {
  const onStartCompress = jest.fn();
  const options: ComposedPickerOptions = {
    multiple: true,
    maxCount: 10,
    allowCount: 2,
    currentCount: 8,
    width: 300,
    height: 300,
    cropMediaType: 'photo',
    compress: false,
    onStartCompress,
    watermark: [],
    shouldPrintWatermark: true,
    ...change,
  };
  const pick = async (source: string) => (await composedPicker[source]?.(options))?.map(({ uri }) => uri);
  return { pick, onStartCompress };
};

const media = (path: string, mime = 'image/jpeg') => ({ path, mime, size: 1, width: 40, height: 30 });

beforeEach(() => {
  jest.spyOn(cropPicker, 'openPicker').mockResolvedValue([media('/1'), media('/2'), media('/3')]);
  jest.spyOn(cropPicker, 'openCamera').mockResolvedValue(media('/shot'));
  jest.spyOn(photoDrawing, 'batch').mockImplementation(async (uri) => `${uri} drawn`);
});
afterEach(() => {
  jest.restoreAllMocks();
  setKitApp('main');
  phone.os = 'android';
});

test.each([
  [8, ['/1', '/2'], 1],
  [7, ['/1', '/2', '/3'], 1],
  [11, [], 0],
])('with %d of 10 files the album adds %j', async (currentCount, added, times) => {
  const { pick, onStartCompress } = setUp({ currentCount });
  expect(await pick('cropPicker')).toEqual(added);
  expect(onStartCompress).toHaveBeenCalledTimes(times);
  expect(await pick('cropCameraPhoto')).toEqual(['/shot']);
});

test('only photos get a watermark, and only where the rule says so', async () => {
  jest
    .spyOn(cropPicker, 'openPicker')
    .mockResolvedValue([media('/1'), media('/2'), media('/v', 'video/mp4')]);
  const rule = jest.fn(({ path }: { path?: string }) => path !== '/2');
  const { pick } = setUp({ watermark: ['店'], shouldPrintWatermark: rule, currentCount: 0 });
  expect(await pick('cropPicker')).toEqual(['file:///1 drawn', '/2', '/v']);
  expect(await pick('cropCameraPhoto')).toEqual(['file:///shot drawn']);
  expect(rule.mock.calls.map(([, ...rest]) => rest)).toEqual([
    ['cropPicker', 'photo'],
    ['cropPicker', 'photo'],
    ['cropCameraPhoto'],
  ]);
});

test.each<[KitApp, 'android' | 'ios', number, object]>([
  ['main', 'android', 0.6, { compressVideoPreset: 'HighestQuality' }],
  ['vorta', 'ios', 0.8, {}],
])('the %s app on %s asks the phone in its own way', async (app, os, compressImageQuality, preset) => {
  setKitApp(app);
  phone.os = os;
  const { pick } = setUp();
  await pick('cropPicker');
  await pick('cropCameraPhoto');
  const common = {
    width: 300,
    height: 300,
    mediaType: 'photo',
    cropperChooseText: '确认',
    cropperCancelText: '取消',
  };
  expect(cropPicker.openPicker).toHaveBeenCalledWith({
    ...common,
    multiple: true,
    maxFiles: 2,
    compressImageQuality,
  });
  expect(cropPicker.openCamera).toHaveBeenCalledWith({ ...common, ...preset });
});

test('Android documents are copied before the app loses the right to read them', async () => {
  const documents = ['1', '2', '3'].map((text) => ({
    uri: phoneFiles.add(new Blob([text]), text),
    name: '合同.pdf',
    type: 'application/pdf',
  }));
  jest.spyOn(documentPicker, 'pick').mockResolvedValue(documents);
  const { pick } = setUp();
  const copies = (await pick('documentPicker')) ?? [];
  expect(copies).toEqual(['file:///cache/upload/合同.pdf', 'file:///cache/upload/合同-2.pdf']);
  phone.os = 'ios';
  expect(await pick('documentPicker')).toEqual(documents.slice(0, 2).map(({ uri }) => uri));
});

const shot = { uri: '/shot', fileName: 'shot', type: 'image/jpeg', width: 40, height: 30, fileSize: 1 };

test.each<[string, CameraAnswer, string[]]>([
  ['a shot', { assets: [{ ...shot, chromaticValue: 0.4 }] }, ['/shot']],
  ['a refused shot', { errorCode: 'solidColor' }, []],
  ['no shot', { didCancel: true }, []],
])("the app's camera gives %s", async (_name, answer, files) => {
  playServices(() => ({ code: 200 }));
  const launch = jest.spyOn(camera, 'launchCamera').mockResolvedValue(answer);
  const { pick, onStartCompress } = setUp({ currentCount: 10 });
  expect(await pick('cameraPhoto')).toEqual(files);
  expect(launch).toHaveBeenCalledTimes(1);
  expect(onStartCompress).toHaveBeenCalledTimes(files.length);
});

test('a mask opens the camera that can show it', async () => {
  const launch = jest.spyOn(camera, 'launchCustomCamera').mockResolvedValue({ assets: [shot] });
  expect(await setUp({ cameraMask: 'fridge' }).pick('cameraPhoto')).toEqual(['/shot']);
  expect(launch).toHaveBeenCalledWith(
    expect.objectContaining({ cameraMask: 'fridge', includeBase64: false }),
  );
});
