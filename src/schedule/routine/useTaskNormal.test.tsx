/*
 * Runs the routine task hook against played services and checks both what its calls give back and
 * what the user reads on the screen. The hook is rendered under an overlay host, because toasts
 * and questions are looked up there, and under the API provider that its requests go through. Two
 * tests take a file from a mocked picker through to storage, and the last one answers a task.
 */
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { documentPicker } from '@/platform/documentPicker';
import { host as phoneFiles } from '@/platform/files/index.web';
import { objectStorage } from '@/platform/objectStorage';
import { ApiProvider } from '@/shell/ApiProvider';
import { useAuth } from '@/shell/stores/useAuth';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { allowUploads, playServices } from '../../../jest/services';
import { press } from '../../../jest/user';
import { useTaskNormal } from './useTaskNormal';

jest.mock('@/platform/objectStorage');

const wrapper = ({ children }: PropsWithChildren) => (
  <OverlayHost>
    <ApiProvider>{children}</ApiProvider>
  </OverlayHost>
);
const open = () => renderHook(useTaskNormal, { wrapper }).result.current;

/**
 * Written out apart from the hook's own 20 * 1024 * 1024, so a change of that limit shows here.
 */
const limit = 20971520;

// The hook compares with `>`, so 20971520 bytes pass and 20971521 are refused.
test.each([
  ['that is gone', 1, '上传失败', false],
  ['of the largest size', limit, undefined, true],
  ['too large', limit + 1, '选择文件大于20M', false],
])('a progress file %s', async (state, size, message, isTaken) => {
  jest.spyOn(console, 'log').mockImplementation();
  // The missing file comes first, as the later rows write the same path. Its size of 1 passes the
  // size check, so it is resolving the path that fails.
  if (state !== 'that is gone') phoneFiles.write('/picked/报告.pdf', new Blob(['报告']));
  const file = { uri: 'file:///picked/报告.pdf', name: '报告.pdf', type: 'application/pdf', size };
  jest.spyOn(documentPicker, 'pick').mockResolvedValue([file]);
  jest.mocked(objectStorage.asyncUploadFile).mockReset();
  allowUploads();
  const { selectProgressFile } = open();
  expect(await act(selectProgressFile)).toEqual(
    isTaken
      ? { bucketName: 'photos', objectName: expect.stringMatching(/^a\/./), fileName: '报告.pdf' }
      : undefined,
  );
  expect(screen.queryByText('上传中')).toBeNull();
  if (message) expect(screen.getByText(message)).toBeTruthy();
});

test('a progress file that cannot be stored is given up only by the user', async () => {
  useAuth.getState().signIn({ shUserId: 1 });
  jest.spyOn(console, 'log').mockImplementation();
  phoneFiles.write('/picked/报告.pdf', new Blob(['报告']));
  const file = { uri: 'file:///picked/报告.pdf', name: '报告.pdf', type: 'application/pdf', size: 1 };
  jest.spyOn(documentPicker, 'pick').mockResolvedValue([file]);
  jest.mocked(objectStorage.asyncUploadFile).mockRejectedValueOnce(new Error('403'));
  allowUploads();
  // Not awaited yet: the promise waits for the answer to the retry question, which is only given
  // below.
  const picked = open().selectProgressFile();
  await waitFor(() => expect(screen.getByText('文件没有保存，是否重试？')).toBeTruthy());
  await press('取消', 0);
  expect(await act(() => picked)).toBeUndefined();
});

test('the user hears that a task was accepted only when it was', async () => {
  const { handleReceiveNormalTask } = open();
  const accept = () => handleReceiveNormalTask({ taskUserId: 1, taskStatus: 1, remark: '', action: '接受' });
  // The refusal goes first, since a toast left by a success would spoil the check that none was
  // shown.
  playServices(() => ({ code: 500, message: '任务已终止' }));
  await act(() => expect(accept()).rejects.toThrow());
  expect(screen.queryByText('任务接受操作成功')).toBeNull();
  playServices(() => ({ code: 200 }));
  await act(accept);
  expect(screen.getByText('任务接受操作成功')).toBeTruthy();
});
