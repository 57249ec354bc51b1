import { useEffect, useState } from 'react';
import { passLoginEnd } from '@/http/errors';
import { giveUp, stepError } from '@/http/stepError';
import { faceCheck } from '@/platform/faceCheck';
import { turnedAway } from '@/platform/faceCheck/types';
import { phone } from '@/platform/phone';
import { inLogin } from '@/shell/loginEnd';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { FaceSteps } from './FaceSteps';
import { useDescribeFaceVerify, useGetCertifyId, useGetMetaInfos } from './faceApi';
import { useDelayedPress } from './useDelayedPress';

const colour = '#0928BB';
const colours = JSON.stringify({
  guideConfig: { agrtSelBgColor: colour, agrtColor: colour, startBtnBgColor: colour },
  faceConfig: { faceProgressEndColor: colour },
});
const options = {
  ext_params_key_use_video: false,
  ext_params_key_screen_orientation: 'ext_params_val_screen_port',
};

/** Each showing of the screen has a certification of its own, which no return of the network replaces. */
const ownQuery = {
  staleTime: 0,
  gcTime: 0,
  retry: false,
  refetchOnReconnect: false,
};

interface VerificationProps {
  isLoading: boolean;
  onDone: () => void;
}

/** Has the user prove that the enrolled face is theirs, and that it is a living one. */
export function Verification({ isLoading, onDone }: VerificationProps) {
  const [state, setState] = useState<'init' | 'loading' | 'success' | 'failed'>('init');
  const meta = useGetMetaInfos(ownQuery);
  const certification = useGetCertifyId({
    ...ownQuery,
    metaInfo: meta.data,
    enabled: !!meta.data,
  });
  const { mutateAsync: describe } = useDescribeFaceVerify();
  const { run } = useRunOnce();

  const { data: certified, dataUpdatedAt } = certification;
  const isRefused = !!certified && certified.code !== '200';
  // Each refusal counts, also one that reads like the last.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time tells of a new answer.
  useEffect(() => {
    if (isRefused) setState('failed');
  }, [isRefused, dataUpdatedAt]);

  const check = async (certifyId: string) => {
    const outcome = { certifyId, deviceType: phone.os.toUpperCase() };
    setState('loading');
    try {
      await inLogin(faceCheck.verifyWith(certifyId, options, colours));
      const reply = await describe(outcome);
      setState(reply?.passed === 'T' ? 'success' : 'failed');
    } catch (error) {
      passLoginEnd(error);
      certification.refetch();
      if ((error as { code?: unknown }).code === turnedAway) {
        setState('init');
        return;
      }
      setState('failed');
      describe(outcome).catch(() => {});
      giveUp(stepError('活体检测报错:', error));
    }
  };
  const checking = useDelayedPress((certifyId: string) => run(() => check(certifyId)), 2000);
  const start = () => {
    // After a failed renewal the one at hand is used up.
    if (certified?.certifyId && !isRefused && !certification.isError) checking.press(certified.certifyId);
    else if (meta.data) certification.refetch();
    else meta.refetch();
  };
  const leaving = useDelayedPress(onDone, 500);

  const isCertifying = meta.isFetching || certification.isFetching;
  const refusal = isRefused ? certified.message : undefined;
  return (
    <FaceSteps
      step={state}
      start={{
        text: '开始人脸识别',
        loading: isLoading || isCertifying || checking.isWaiting,
        onPress: start,
      }}
      loadingText="人脸识别中，请稍后..."
      success={{
        text: '识别成功',
        buttons: <SubmitButton title="下一步" isBusy={leaving.isWaiting} onPress={() => leaving.press()} />,
      }}
      failure={{
        text: refusal || '人脸识别失败，请重试',
        buttons: !refusal && <SubmitButton title="重新识别" onPress={() => setState('init')} />,
      }}
    />
  );
}
