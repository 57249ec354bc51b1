/*
 * Asks for a reason and an optional remark for turning a request down, and hands both to the
 * caller as the outcome of an overlay. The popup keeps what is being written in its own state and
 * answers through one of two callbacks, which showReject turns into a Rejection or null. Nothing
 * is sent to a server here; a caller whose sending failed can pass the old answer back in to open
 * the sheet filled.
 */
import { delay } from 'es-toolkit';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useSystemConfig } from '@/shell/loaders/queries';
import { ReasonButtons } from '@/transfer/reason/ReasonButtons';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { Loading } from '@/ui/components/loading/Loading';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { BottomPopupComponent } from '@/ui/components/popup/BottomPopup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { Toast } from '@/ui/components/toast/Toast';
import { rejectReasonsOf } from './rejectReasons';

/** Why an emergency request is turned down. */
export interface Rejection {
  reason: string;
  /** Empty when nothing was written. */
  remark: string;
}

interface ReasonsProps {
  value?: string;
  onChange: (reason?: string) => void;
}

/**
 * Loads and fails on its own within the sheet, so the remark can be written meanwhile.
 */
function Reasons({ value, onChange }: ReasonsProps) {
  const { data, isLoading, isLoadingError, isFetching, refetch } = useSystemConfig();
  if (isLoading) return <Loading className="h-20 justify-center" />;
  // Holds only when there is no data from an earlier load; a refetch that fails leaves the reasons
  // on screen.
  if (isLoadingError) {
    return <LoadFailure reason="驳回原因加载失败" isLoading={isFetching} onReload={refetch} />;
  }
  // One reason is held at a time, and a second press on it takes it back, which is why the change
  // can carry undefined.
  return (
    <Checkbox.Group
      className="gap-4"
      options={rejectReasonsOf(data).map((reason) => ({ label: reason, value: reason }))}
      value={value}
      onChange={(chosen) => onChange(chosen as string | undefined)}
    />
  );
}

interface RejectPopupProps {
  before?: Rejection;
  onClose: () => void;
  onSubmit: (rejection: Rejection) => void;
}

/** Asks why an emergency request is turned down. It has left the screen when it answers. */
export function RejectPopup({ before, onClose, onSubmit }: RejectPopupProps) {
  const { visible, end } = useShowing();
  // Both states read `before` on the first render only, so a later change of that prop does not
  // overwrite what the user has written.
  const [reason, setReason] = useState(before?.reason);
  const [remark, setRemark] = useState(before?.remark ?? '');

  // Cancel and submit share this route, so neither callback runs until end has called back and
  // another 500 ms have passed.
  const answer = (tell: () => void) => end(() => delay(500).then(tell));
  const close = () => answer(onClose);
  const submit = () => {
    // Without a reason the sheet stays open and keeps the remark; an empty remark is accepted.
    if (reason === undefined) Toast.fail('请选择驳回原因');
    else answer(() => onSubmit({ reason, remark }));
  };

  return (
    <BottomPopupComponent title="紧急消杀请求驳回" visible={visible} onClose={close}>
      <ScrollView
        className="max-h-96 grow-0"
        contentContainerClassName="gap-3 p-4"
        keyboardShouldPersistTaps="handled"
      >
        <Text className="text-base text-heading">请选择驳回原因</Text>
        <Reasons value={reason} onChange={setReason} />
        <Text className="mt-2 text-base text-heading">备注</Text>
        <Textarea
          aria-label="备注"
          placeholder="请填写备注信息，最多50字"
          maxLength={50}
          value={remark}
          onChangeText={setRemark}
        />
      </ScrollView>
      <View className="pb-4">
        <ReasonButtons confirmText="确定" onCancel={close} onConfirm={submit} />
      </View>
    </BottomPopupComponent>
  );
}

/** Lets the user turn an emergency request down, starting from what could not be sent `before`; null when they don't. */
export const showReject = (before?: Rejection) =>
  openOverlay<Rejection | null>(portalLayer, {
    // Settles the outcome when the overlay is dismissed without an answer from the popup; a caller
    // waiting for it would otherwise wait forever.
    onDismiss: ({ resolve }) => resolve(null),
    draw: ({ resolve, remove }) => {
      // Resolving comes first, so the answer stands whatever the removal sets off: a promise keeps
      // the first value it gets.
      const answer = (rejection: Rejection | null) => {
        resolve(rejection);
        remove();
      };
      return <RejectPopup before={before} onClose={() => answer(null)} onSubmit={answer} />;
    },
  });
