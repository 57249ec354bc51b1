import { useEffect, useState } from 'react';
import { isInDoubt } from '@/http/errors';
import { giveUp, stepError } from '@/http/stepError';
import { permissions } from '@/platform/permissions';
import { phone } from '@/platform/phone';
import { useAndroidPermission } from '@/shell/hooks/useAndroidPermission';
import { ImagePickerModule } from '@/shell/media/ImagePickerModule';
import { tellShotFailure } from '@/shell/media/tellShotFailure';
import { useUpload } from '@/shell/media/useUpload';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { FaceStatus } from './FaceStatus';
import { FaceSteps } from './FaceSteps';
import { type FaceUserInfo, useOldFace, useSetUserFaceUrl } from './faceApi';
import { rejectReasonOf } from './faceStatus';
import { useDelayedPress } from './useDelayedPress';

type State = 'init' | 'loading' | 'success' | 'failed' | 'APPROVED' | 'APPROVING' | 'REJECT';

/** The stored photo that waits to be submitted. */
interface FaceUploadRef {
  key: string;
  bucket: string;
  fileSize?: number;
}

const camera = new ImagePickerModule();

const stateOf = (status: FaceUserInfo['userFaceStatus']): State =>
  status === 'APPROVING' || status === 'REJECT' ? status : 'init';

interface EnrolmentProps {
  face: FaceUserInfo | null;
  isLoading: boolean;
  /** Asks the service for the record anew. */
  reload: () => Promise<{ data?: FaceUserInfo | null }>;
  onDone: () => void;
}

/** Takes a photo of the user's face and hands it in. */
export function Enrolment({ face, isLoading, reload, onDone }: EnrolmentProps) {
  const status = face?.userFaceStatus;
  const [state, setState] = useState(() => stateOf(status));
  // Only another status counts: a record that is merely loaded again must not take the user's photo.
  useEffect(() => setState(stateOf(status)), [status]);
  const [photo, setPhoto] = useState<FaceUploadRef>();
  const { showToast: explain } = useAndroidPermission({
    type: 'CAMERA',
    title: '权限申请',
    describe: '想访问您的相机，进行人脸识别。',
  });
  const { uploadFile } = useUpload(false, true);
  const { isBusy, run } = useRunOnce();

  const photograph = async () => {
    explain();
    const names = { android: 'android.permission.CAMERA', ios: 'ios.permission.CAMERA' } as const;
    if (!(await permissions.request(names))) {
      showToast({ title: '请开启相机权限', icon: 'none', position: 'bottom' });
      return;
    }
    const shot = await camera.openFrontCamera().catch(tellShotFailure);
    const asset = shot?.data?.image.data[0];
    if (!asset) return;
    setState('loading');
    const { uri, fileName, type: contentType, fileSize } = asset;
    const [item] = (await uploadFile([{ uri, fileName, contentType }]).catch(() => undefined)) ?? [];
    if (item?.key) setPhoto({ key: item.key, bucket: item.bucket, fileSize });
    setState(item?.key ? 'success' : 'failed');
  };

  const { mutateAsync: submit, data: reply } = useSetUserFaceUrl();
  const submission = useDelayedPress((pressed: FaceUploadRef | undefined) => {
    // The user may have gone back to take another photo since the press.
    if (state !== 'success' || photo !== pressed) return;
    if (!pressed) {
      showToast({ title: '未录入人脸', icon: 'error', duration: 3000 });
      return;
    }
    run(async () => {
      try {
        const answer = await submit({ ...pressed, deviceType: phone.os.toUpperCase() });
        setState(answer?.status === 'APPROVED' ? 'APPROVED' : 'success');
      } catch (error) {
        const { data: record } = isInDoubt(error) ? await reload() : { data: face };
        // The first face may have arrived though the reply was lost. A second one would need a superior's approval.
        if (face?.faceUrl || !record?.faceUrl) {
          // Another status shows what has become of the photo.
          if (record?.userFaceStatus === status) setState('failed');
          giveUp(stepError('录入人脸报错:', error));
          return;
        }
        showToast({ title: '录入成功' });
      }
      onDone();
    });
  }, 2000);

  const { mutateAsync: keepOldFace } = useOldFace();
  const keeping = useDelayedPress(() => run(() => keepOldFace().then(onDone)), 500);

  const again = (
    <Button variant="outline" disabled={isBusy || keeping.isWaiting} onPress={() => setState('init')}>
      <Text>重新录入</Text>
    </Button>
  );
  if (state === 'REJECT') {
    return (
      <FaceStatus
        icon="face_error"
        text="审核驳回"
        extra={[rejectReasonOf(face?.approveResult), face?.approveRemark].filter(Boolean).join('，')}
        extraClick={
          <>
            {again}
            <SubmitButton
              title="使用原人脸"
              isBusy={keeping.isWaiting || isBusy}
              onPress={() => keeping.press()}
            />
          </>
        }
      />
    );
  }
  if (state === 'APPROVED' || state === 'APPROVING') {
    const approver = reply?.approveUserName ?? face?.approveName ?? '';
    return (
      <FaceStatus icon="approved" text={`审核中...\n人脸对比失败，已触发上级审批流程\n审批人：${approver}`} />
    );
  }
  return (
    <FaceSteps
      step={state}
      start={{ text: '录入人脸', loading: isLoading, onPress: () => run(photograph) }}
      loadingText="人脸录入中..."
      success={{
        text: '录入成功',
        buttons: (
          <>
            {again}
            <SubmitButton
              title="提交"
              isBusy={submission.isWaiting || isBusy}
              onPress={() => submission.press(photo)}
            />
          </>
        ),
      }}
      failure={{ text: '录入失败', buttons: again }}
    />
  );
}
