import { act, renderHook, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { ApiProvider } from '@/shell/ApiProvider';
import { useQueryDutyTaskList, useQueryTaskList } from '@/task/taskApi/taskLists';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { Portal } from '@/ui/components/portal/Portal';
import { hideToast } from '@/ui/components/toastOverlay/toastOverlay';
import { playServices } from '../../jest/services';
import { useTaskDetail } from './useTaskDetail';

const wrapper = ({ children }: PropsWithChildren) => (
  <OverlayHost>
    <ApiProvider>
      {children}
      <Portal.Host />
    </ApiProvider>
  </OverlayHost>
);
afterEach(() => act(() => hideToast()));

const stored = (key: string) => ({ key, bucket: 'local', contentType: 'image/png', shopId: '1001' });

test('photos are linked to the task, but not those of a screen', async () => {
  const sent = playServices(({ body }) => {
    const { key } = body as { key: string };
    return { code: 200, data: { id: key, screenPhoto: key === 'b' } };
  });
  const { handleImageRelationTask } = renderHook(useTaskDetail, { wrapper }).result.current;
  const kept = await act(() => handleImageRelationTask([stored('a'), stored('b'), stored('c')], 7));
  expect(kept.map(({ id }) => id).sort()).toEqual(['a', 'c']);
  expect(sent[0]?.body).toEqual({ key: 'a', bucket: 'local', shopId: '1001', taskId: 7, taskType: 'SELF' });
  expect(screen.getByText('图片疑似为翻拍，请重新拍摄')).toBeTruthy();
});

test.each([
  ['submitted', 200, 2],
  ['refused', 500, 1],
])('the lists follow a task that was %s after its screen had gone', async (_, code, loads) => {
  const submitted: (() => void)[] = [];
  const sent = playServices(({ path }) =>
    path.endsWith('/submit')
      ? new Promise((resolve) => submitted.push(() => resolve({ code })))
      : { code: 200, data: [] },
  );
  renderHook(() => [useQueryTaskList(), useQueryDutyTaskList({ params: {} })], { wrapper });
  const task = renderHook(useTaskDetail, { wrapper });
  await act(async () => void task.result.current.handleUpdateValidTaskData(7));
  task.unmount();
  await act(async () => submitted[0]?.());
  expect(sent.filter(({ path }) => path === '/qv-api/selfTaskCenter')).toHaveLength(loads);
  expect(sent.filter(({ path }) => path === '/qv-api/cycle/selfTask')).toHaveLength(loads);
});
