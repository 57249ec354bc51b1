import { useEffect, useRef, useState } from 'react';
import { TextInput } from 'react-native';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import { cn } from '@/ui/cn';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { itemAnswers } from '../task/answers';
import type { StrategyCheckItem } from '../task/records';
import { useLeaving } from '../useLeaving';

interface GapFillingItemProps {
  item: StrategyCheckItem;
  disabled: boolean;
  placeholder?: string;
  maxLength?: number;
}

/** The text of a check item, saved when the field is left, or goes with its row. */
export function GapFillingItem({ item, disabled, placeholder = '请填写', maxLength }: GapFillingItemProps) {
  const draft = `text of item ${item.id}`;
  const saved = item.data?.itemRemark ?? '';
  const broken = useFoundDraft<{ text: string; saved: string }>(draft);
  // Where a colleague has answered since, theirs counts.
  const found = !disabled && broken?.saved === saved ? broken.text : undefined;
  // What is being typed stays, whatever is loaded meanwhile.
  const [typed, setTyped] = useState(found);
  // A field may be left before what was typed last is drawn.
  const newest = useRef(found);
  useKeepDraft(draft, () => (newest.current === undefined ? undefined : { text: newest.current, saved }));
  const type = (text?: string) => {
    newest.current = text;
    setTyped(text);
  };
  const leave = () => {
    const text = newest.current;
    if (text === undefined) return;
    itemAnswers.change(item, (answer) =>
      (answer.itemRemark ?? '') === text ? answer : { ...answer, itemRemark: text },
    );
    type(undefined);
  };
  // A long list takes away rows that are far from sight.
  useLeaving(leave);
  // Nobody leaves a field that they have not entered.
  const saveFound = usePersistFn(leave);
  useEffect(saveFound, [saveFound]);
  return (
    <TextInput
      className={cn('h-11 rounded-md bg-panel px-3 text-sm text-heading', disabled && 'opacity-60')}
      placeholder={placeholder}
      placeholderTextColor="#86909C"
      editable={!disabled}
      maxLength={maxLength}
      value={typed ?? saved}
      onChangeText={type}
      onBlur={leave}
    />
  );
}
