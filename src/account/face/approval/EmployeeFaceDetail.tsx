import dayjs from 'dayjs';
import { delay } from 'es-toolkit';
import { type PropsWithChildren, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { RecordGate } from '@/components/RecordGate';
import { ScreenFooter } from '@/components/ScreenFooter';
import { stepError } from '@/http/stepError';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useClient } from '@/ui/hooks/useClient';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import {
  approveTaskListKey,
  type FaceApproveStatus,
  type FaceApproveTask,
  type FaceDecision,
  faceTaskCountKey,
  useApprove,
  useTaskFaceDetail,
} from '../faceApi';
import { rejectReasonOf } from '../faceStatus';
import { type FaceRejection, showReject } from './showReject';
import { UploadPreview } from './UploadPreview';

const Banner = ({ status }: { status?: FaceApproveStatus }) => {
  if (status === 'APPROVING') {
    return (
      <View className="bg-azure-wash px-4 py-3">
        <Text className="text-sm text-primary">
          系统对比该员工上传的新人脸图片和历史图片不一致，是否允许该员工修改人脸，请审核
        </Text>
      </View>
    );
  }
  if (status === 'REJECT') {
    return (
      <View className="flex-row items-center gap-2 bg-required/10 px-4 py-3">
        <AppIcon name="error-round" className="size-5 fill-required" />
        <Text className="text-required">审核驳回</Text>
      </View>
    );
  }
  if (status !== 'COMPLETED') return null;
  return (
    <View className="flex-row items-center gap-2 bg-grass/10 px-4 py-3">
      <View className="size-5 items-center justify-center rounded-full bg-grass">
        <AppIcon name="check" className="size-3.5 fill-white" />
      </View>
      <Text className="text-grass">审核通过</Text>
    </View>
  );
};

const Section = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View className="gap-2 rounded-xl bg-white p-4">
    <Text className="font-medium">{title}</Text>
    {children}
  </View>
);

const Line = ({ children }: PropsWithChildren) => <Text className="text-sm text-body">{children}</Text>;

const timeOf = (time?: string) => (time ? dayjs(time).format('YYYY年MM月D日 HH:mm:ss') : '');

/** Whose face it is, the new photo, and what became of it. */
function Facts({ task }: { task: FaceApproveTask }) {
  const { status, approveResult, approveRemark } = task;
  const isRejected = status === 'REJECT';
  return (
    <View className="gap-3 p-3">
      <Section title="员工信息">
        <Line>{`员工信息：${task.applyUserName ?? ''}`}</Line>
        <Line>{`员工手机号：${task.applyUserPhone ?? ''}`}</Line>
      </Section>
      <Section title="员工照片">
        <UploadPreview
          className="size-20 rounded-lg"
          list={[
            {
              key: String(task.id),
              filepath: task.applyUserNewSnapUrl,
              previewPath: task.applyUserNewUrl,
              type: 'image',
            },
          ]}
        />
      </Section>
      <Section title={isRejected ? `驳回原因：${rejectReasonOf(approveResult)}` : '记录'}>
        {isRejected && <Line>{`备注：${approveRemark ?? ''}`}</Line>}
        <Line>{`修改时间：${timeOf(task.applyTime)}`}</Line>
        {status !== 'APPROVING' && <Line>{`审核时间：${timeOf(task.approveTime)}`}</Line>}
      </Section>
    </View>
  );
}

/** The lists that a decision changes keep the user no longer: on a dead line they are not read. */
const longestReload = 3000;

/** A changed face, on which the user decides while it waits. */
export function EmployeeFaceDetail() {
  const { leave } = useOwnStack();
  const { taskId } = useScreenParams<'FaceApprovalDetail'>();
  // Opened again after the decision, it must not offer one more.
  const detail = useTaskFaceDetail({ taskId, enabled: !!taskId, gcTime: 0 });
  const { mutateAsync: approve } = useApprove();
  const { invalidateQueries } = useClient();
  const { isBusy, run } = useRunOnce();

  const reloadTasks = async () => {
    await invalidateQueries(approveTaskListKey);
    await invalidateQueries(faceTaskCountKey);
  };
  const decide = async (decision: Omit<FaceDecision, 'taskId'>) => {
    try {
      await approve({ taskId, ...decision });
    } catch (error) {
      // Somebody else may have decided, or only the reply was lost.
      detail.refetch();
      reloadTasks();
      throw stepError('员工修改人员审批：', error);
    }
    showToast({ title: '提交成功', icon: 'success' });
    await Promise.race([reloadTasks(), delay(longestReload)]);
    leave();
  };
  const lastRejection = useRef<FaceRejection>(undefined);
  const reject = async () => {
    const rejection = await showReject(lastRejection.current);
    if (!rejection) return;
    lastRejection.current = rejection;
    const { approveResult, text: approveRemark } = rejection;
    await decide({ status: 'REJECT', approveRemark, approveResult }).catch((error) => {
      throw stepError('员工修改人员审批拒绝：', error);
    });
  };

  return (
    <RecordGate query={detail} failure="审批详情加载失败">
      {(task) => (
        <View className="flex-1 bg-page">
          <ScrollView>
            <Banner status={task.status} />
            <Facts task={task} />
          </ScrollView>
          {task.status === 'APPROVING' && (
            <ScreenFooter>
              <Button variant="outline" className="flex-1" disabled={isBusy} onPress={() => run(reject)}>
                <Text>审核驳回</Text>
              </Button>
              <SubmitButton
                className="flex-1"
                title="审核通过"
                disabled={isBusy}
                onPress={() => run(() => decide({ status: 'COMPLETED' }))}
              />
            </ScreenFooter>
          )}
        </View>
      )}
    </RecordGate>
  );
}
