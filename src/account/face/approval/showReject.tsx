/*
 * Opens a sheet that asks for a reason and a remark, and gives both back to whoever called
 * `showReject`. Saving passes them through `onSaved` to the overlay's `resolve`, while a dismissal
 * resolves with null. Giving the answer and removing the overlay are separate steps: `onClosed`
 * removes it once the sheet has slid out.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { CheckboxGroup } from '@/ui/components/checkbox/CheckboxGroup';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { BottomPopupComponent } from '@/ui/components/popup/BottomPopup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { type FaceRejectReason, faceRejectReasons } from '../faceStatus';

export interface FaceRejection {
  /** None when the user has taken their choice back. */
  approveResult?: FaceRejectReason;
  text: string;
}

/**
 * Turns the record into options, DIM into { value: 'DIM', label: '图片模糊' }, so a reason added to
 * the record is offered here as well.
 */
const reasons = Object.entries(faceRejectReasons).map(([value, label]) => ({ value, label }));

interface RejectSheetProps {
  before?: FaceRejection;
  onSaved: (rejection: FaceRejection) => void;
  /** Told when the sheet has slid out. */
  onClosed: () => void;
}

function RejectSheet({ before, onSaved, onClosed }: RejectSheetProps) {
  const { visible, end } = useShowing();
  // `before` fills both states at the first render only. A `before` whose reason was taken back
  // keeps undefined and does not fall back to NOT_SELF.
  const [text, setText] = useState(before?.text ?? '');
  // Stands for a choice until the user makes one.
  const [approveResult, setResult] = useState(before ? before.approveResult : 'NOT_SELF');
  // Calls `end` without a callback, so this way out does not reach `onSaved`; the wrapper also
  // keeps a press event from being passed on as that callback.
  const close = () => end();
  return (
    <BottomPopupComponent title="请选择驳回原因" visible={visible} onClose={close} onClosed={onClosed}>
      <View className="gap-4 p-4">
        <CheckboxGroup
          options={reasons}
          defaultValue={before?.approveResult}
          onChange={(value) => setResult(value as FaceRejectReason | undefined)}
        />
        <Textarea
          className="min-h-24"
          value={text}
          maxLength={150}
          placeholder="请填写备注信息，最多150字"
          onChangeText={setText}
        />
        <View className="flex-row gap-3">
          <Button variant="outline" className="flex-1" onPress={close}>
            <Text>取消</Text>
          </Button>
          <Button className="flex-1" onPress={() => end(() => onSaved({ approveResult, text }))}>
            <Text>保存并提交</Text>
          </Button>
        </View>
      </View>
    </BottomPopupComponent>
  );
}

/** Asks why a face is refused, starting from what could not be sent `before`; null when the user turns away. */
export const showReject = (before?: FaceRejection) =>
  openOverlay<FaceRejection | null>(portalLayer, {
    draw: ({ resolve, remove }) => <RejectSheet before={before} onSaved={resolve} onClosed={remove} />,
    // Null lets the caller tell a dismissal from a rejection with an empty remark.
    onDismiss: ({ resolve }) => resolve(null),
  });
