import { useEffect, useRef, useState } from 'react';
import { giveUp, stepError } from '@/http/stepError';
import { permissions } from '@/platform/permissions';
import { phone } from '@/platform/phone';
import { useAndroidPermission } from '@/shell/hooks/useAndroidPermission';
import { ImagePickerModule } from '@/shell/media/ImagePickerModule';
import { useUpload } from '@/shell/media/useUpload';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useClient } from '@/ui/hooks/useClient';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { FaceInIt } from './FaceInIt';
import { FaceStatus } from './FaceStatus';
import { FailureNote } from './FailureNote';
import { type FaceUserInfo, faceUserInfoKey, useOldFace, useSetUserFaceUrl } from './faceApi';
import { faceRejectReasons } from './faceStatus';
import { useDelayedPress } from './useDelayedPress';

type State = 'init' | 'enterLoading' | 'success' | 'failed' | 'APPROVED' | 'APPROVING' | 'REJECT';

/** The stored photo that waits to be submitted. */
interface FaceUploadRef {
  key: string;
  bucket: string;
  fileSize?: number;
}

const camera = new ImagePickerModule();

const stateOf = (face: FaceUserInfo | null): State => {
  const status = face?.userFaceStatus;
  return !status || status === 'NONE' || status === 'COMPLETED' ? 'init' : status;
};

interface EnrolmentProps {
  face: FaceUserInfo | null;
  isLoading: boolean;
  onDone: () => void;
}

/** Takes a photo of the user's face and hands it in. */
export function Enrolment({ face, isLoading, onDone }: EnrolmentProps) {
  const [state, setState] = useState(() => stateOf(face));
  useEffect(() => setState(stateOf(face)), [face]);
  const [photo, setPhoto] = useState<FaceUploadRef>();
  const { showToast: explain } = useAndroidPermission({
    type: 'CAMERA',
    title: '权限申请',
    describe: '想访问您的相机，进行人脸识别。',
  });
  const { uploadFile } = useUpload(false, true);
  const { invalidateQueries } = useClient();
  const { run } = useRunOnce();

  const photograph = async () => {
    explain();
    const names = { android: 'android.permission.CAMERA', ios: 'ios.permission.CAMERA' } as const;
    if (!(await permissions.request(names))) {
      showToast({ title: '请开启相机权限', icon: 'none', position: 'bottom' });
      return;
    }
    const { data } = await camera.openFrontCamera();
    const asset = data?.image.data[0];
    if (!asset) return;
    setState('enterLoading');
    const { uri, fileName, type: contentType, fileSize } = asset;
    const [item] = (await uploadFile([{ uri, fileName, contentType }]).catch(() => undefined)) ?? [];
    if (item?.key) setPhoto({ key: item.key, bucket: item.bucket, fileSize });
    setState(item?.key ? 'success' : 'failed');
  };

  const { mutateAsync: submit, isPending, data: reply } = useSetUserFaceUrl();
  const current = useRef({ state, photo });
  current.current = { state, photo };
  const submission = useDelayedPress((pressed: FaceUploadRef | undefined) => {
    // The user may have gone back to take another photo since the press.
    if (current.current.state !== 'success' || current.current.photo !== pressed) return;
    if (!pressed) {
      showToast({ title: '未录入人脸', icon: 'error', duration: 3000 });
      return;
    }
    run(async () => {
      try {
        const { status } = (await submit({ ...pressed, deviceType: phone.os.toUpperCase() })) ?? {};
        setState(status === 'APPROVED' ? 'APPROVED' : 'success');
      } catch (error) {
        setState('failed');
        // Only the reply may have been lost.
        invalidateQueries(faceUserInfoKey);
        giveUp(stepError('录入人脸报错:', error));
        return;
      }
      onDone();
    });
  }, 2000);

  const { mutateAsync: keepOldFace, isPending: isKeeping } = useOldFace();
  const keeping = useDelayedPress(() => run(() => keepOldFace().then(onDone)), 500);

  const again = (
    <Button
      variant="outline"
      disabled={isPending || isKeeping || keeping.isWaiting}
      onPress={() => setState('init')}
    >
      <Text>重新录入</Text>
    </Button>
  );
  switch (state) {
    case 'init':
      return <FaceInIt text="录入人脸" loading={isLoading} onPress={() => run(photograph)} />;
    case 'enterLoading':
      return <FaceStatus icon="face_pending" text="人脸录入中..." />;
    case 'success':
      return (
        <FaceStatus
          icon="face_success"
          text="录入成功"
          extraClick={
            <>
              <SubmitButton
                title="提交"
                isBusy={submission.isWaiting || isPending}
                onPress={() => submission.press(photo)}
              />
              {again}
            </>
          }
        />
      );
    case 'failed':
      return <FaceStatus icon="face_error" text="录入失败" extra={<FailureNote />} extraClick={again} />;
    case 'REJECT': {
      const reason = face?.approveResult && faceRejectReasons[face.approveResult];
      return (
        <FaceStatus
          icon="face_error"
          text="审核驳回"
          extra={[reason, face?.approveRemark].filter(Boolean).join('，')}
          extraClick={
            <>
              {again}
              <SubmitButton
                title="使用原人脸"
                isBusy={keeping.isWaiting || isKeeping}
                onPress={() => keeping.press()}
              />
            </>
          }
        />
      );
    }
    default: {
      const approver = reply?.approveUserName ?? face?.approveName ?? '';
      return (
        <FaceStatus
          icon="approved"
          text={`审核中...\n人脸对比失败，已触发上级审批流程\n审批人：${approver}`}
        />
      );
    }
  }
}
