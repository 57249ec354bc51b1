import { type Ref, useState } from 'react';
import { View } from 'react-native';
import { Popup, type PopupHandle } from '@/ui/components/formSheet/Popup';
import { Textarea } from '@/ui/components/textarea/Textarea';

interface ApprovalReasonProps {
  /** Of the appeal that is decided on. */
  id?: string;
  popupRef: Ref<PopupHandle>;
}

/** Takes a remark to a decision. Decisions have no service yet: the text stays here. */
export function ApprovalReason({ popupRef }: ApprovalReasonProps) {
  const [text, setText] = useState('');
  return (
    <Popup ref={popupRef} title="审核备注" isSoftView>
      <View className="py-4">
        <Textarea
          className="min-h-24"
          placeholder="请填写中止理由"
          maxLength={80}
          value={text}
          onChangeText={setText}
        />
      </View>
    </Popup>
  );
}
