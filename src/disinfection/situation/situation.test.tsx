/*
 * Plays the form for a finding from opening to the values it gives back, together with the real
 * gallery screen. Each test opens it above a main screen through `open` and gets the callback, a
 * mock that shows what the opener would receive. Whether the form has left is read from the
 * current route. The camera and the object storage are mocked, and requests get a photo's reply
 * unless a test plays other services.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { objectStorage } from '@/platform/objectStorage';
import { GalleryIndex } from '@/task/gallery/galleryScreens';
import { logInForEach } from '../../../jest/login';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { photoReply, putPhone } from '../../../jest/signing';
import { press, settle } from '../../../jest/user';
import { SituationDescriptionIndex } from './SituationDescriptionIndex';
import type { SituationDescriptionParams } from './types';

jest.mock('@/platform/camera');
jest.mock('@/platform/objectStorage');

logInForEach();
beforeEach(() => {
  putPhone({ latitude: 31.2, longitude: 121.4 });
  playServices(() => photoReply);
});

/**
 * The params of a test come last, so an `init` given there replaces the default one as a whole.
 */
const open = async (params: Partial<SituationDescriptionParams>) => {
  const callback = jest.fn();
  openScreens({ Main: '首页', SituationDescription: SituationDescriptionIndex, Gallery: GalleryIndex }, [
    { name: 'Main' },
    { name: 'SituationDescription', params: { init: { id: 70 }, pass: false, callback, ...params } },
  ]);
  await settle();
  return callback;
};
const isOpen = () => navigation.getCurrentRoute()?.name === 'SituationDescription';
const question = '您的内容尚未保存，是否确认离开？';

test("a finding is given back once it is complete, with a reason in the user's own words", async () => {
  const init = { id: 70, nonconformityReasons: ['积水'], notQualifiedMustUpload: true };
  // The reason alone has to tick the row for other reasons. If it did not, confirming would empty
  // the text and the expectation below would fail.
  const callback = await open({ init, formData: { otherReason: '异味' } });
  // Refused, as this unqualified item needs a file and has none.
  await press('确定');
  expect(screen.getByText('请上传照片或视频')).toBeOnTheScreen();
  await press(screen.getByLabelText('添加'));
  await press('拍照');
  await press('确定');
  expect(callback).toHaveBeenCalledWith({
    otherReason: '异味',
    selectedNonconformityReasons: [],
    itemImages: [expect.objectContaining({ id: 'photo' })],
  });
  expect(isOpen()).toBe(false);
});

test('the way back is free while nothing has changed, and asks for a photo that is still on its way', async () => {
  await open({ formData: { itemRemark: '潮湿' } });
  act(() => navigation.goBack());
  expect(isOpen()).toBe(false);
  screen.unmount();

  // The upload never ends, so no field changes. The question can come only from the file that is
  // still on its way.
  jest.mocked(objectStorage.asyncUploadFile).mockReturnValue(new Promise(() => {}));
  await open({ formData: { itemRemark: '潮湿' } });
  await press(screen.getByLabelText('添加'));
  await press('拍照');
  act(() => navigation.goBack());
  expect(screen.getByText(question)).toBeOnTheScreen();
  expect(isOpen()).toBe(true);
});

test("photos from the task's gallery go when they are unticked there, also after the finding was stored", async () => {
  const photo = (id: string) => ({ id, name: id, url: `http://a/${id}.jpg`, contentType: 'image/jpeg' });
  // None of them carries a check mark, as with a finding that was stored. "taken" is not in the
  // gallery's list below, so it has to survive.
  const stored = ['taken', 'unticked', 'kept'].map(photo);
  playServices(() => ({ code: 200, data: ['unticked', 'kept', 'new'].map(photo) }));
  const callback = await open({ formData: { itemImages: stored }, init: { id: 70, taskId: 7 } });
  await press(screen.getByLabelText('添加'));
  await press('任务图库');
  // The boxes follow the gallery's list: the first is unticked, the second left alone, the third
  // ticked.
  const [unticked, , added] = screen.getAllByRole('checkbox');
  for (const box of [unticked, added]) fireEvent.press(box as never);
  // The first press confirms the gallery, the second the finding itself.
  await press('确定');
  await press('确定');
  const [{ itemImages }] = callback.mock.lastCall;
  expect(itemImages.map(({ id }: { id: string }) => id)).toEqual(['kept', 'new', 'taken']);
});
