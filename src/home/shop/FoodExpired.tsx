/*
 * Lists opened and unopened materials that are about to expire and lets the user note that one is
 * gone. FoodExpired takes both lists and their actions from useMaterials, cuts the unopened one to
 * a few rows, and gives each list to Materials, which draws a Material for each item. Two guards
 * stand before an action: useRunOnce within a row, and useJustMoved across all shown rows, which
 * ignores presses just after the rows have changed. Both lists share that second guard, because a
 * row leaving the upper list also shifts the lower one.
 */
import { useEffect, useRef, useState } from 'react';
import { Pressable, View } from 'react-native';
import { CountPill } from '@/components/CountPill';
import { timeText } from '@/task/clock';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useMaterials } from './useMaterials';

interface MaterialProps {
  name?: string;
  expiry?: string;
  /** What a press notes. */
  action: string;
  onPress: () => Promise<void>;
  /** Whether a press may have been meant for the card that stood there before. */
  hasJustMoved: () => boolean;
}

/** A material takes one press, until its list has been loaded again. */
function Material({ name, expiry, action, onPress, hasJustMoved }: MaterialProps) {
  // This state belongs to one row, so while it is busy the others can still be pressed.
  const { isBusy, run } = useRunOnce();
  return (
    <Pressable
      role="button"
      disabled={isBusy}
      className={cn('gap-1 rounded-xl bg-white p-3 active:opacity-60', isBusy && 'opacity-40')}
      onPress={() => {
        // Asked at the moment of the press and not during render, because the time runs out
        // without a new render.
        if (!hasJustMoved()) run(onPress);
      }}
    >
      <View className="flex-row items-center justify-between gap-3">
        <Text className="shrink text-sm font-medium">{name}</Text>
        <Text className="text-sm text-green">{action}</Text>
      </View>
      <Text className="text-xs text-hint">{timeText(expiry, 'YYYY-MM-DD HH:mm:ss')}</Text>
    </Pressable>
  );
}

/** How long a second press may still be meant for the first one's card, in milliseconds. */
const doubleTap = 500;

/** Tells whether the rows have changed a moment ago, so that others stand where they stood. */
const useJustMoved = (rows: { id: unknown }[]) => {
  // Zero lies far in the past, so presses are accepted right after the first render. Refs are
  // enough here, since nothing drawn depends on them.
  const movedAt = useRef(0);
  // Joined into one string, the ids compare by value although the array is new on each render. Any
  // row that is added, removed or reordered changes it: with 7, 8 and 9, noting 7 turns "7,8,9"
  // into "8,9".
  const ids = rows.map(({ id }) => id).join();
  const lastIds = useRef(ids);
  useEffect(() => {
    // The effect also runs after the first render, where both strings are equal; without this
    // comparison the list would ignore presses as soon as it appears.
    if (lastIds.current !== ids) movedAt.current = Date.now();
    lastIds.current = ids;
  }, [ids]);
  // If the rows changed at 1000 ms, a press at 1300 is ignored because 300 is less than 500, while
  // one at 1500 counts.
  return () => Date.now() - movedAt.current < doubleTap;
};

/**
 * These two props are the same for all rows of a kind, so Materials passes them through to each
 * Material untouched.
 */
interface MaterialsProps extends Pick<MaterialProps, 'action' | 'hasJustMoved'> {
  title: string;
  /** What the kind is, told on request. */
  explanation: string;
  hint?: string;
  materials: (Pick<MaterialProps, 'name' | 'expiry'> & { id: ServiceId })[];
  /**
   * Takes the id of the pressed row; Materials binds it, so that a Material need not know its own
   * id.
   */
  onPress: (id: ServiceId) => Promise<void>;
}

/** The materials of one kind; nothing when there are none. */
const Materials = ({ title, explanation, hint, materials, onPress, ...material }: MaterialsProps) =>
  materials.length > 0 && (
    <>
      <View className="flex-row flex-wrap items-center">
        <Text className="text-sm text-label">{title}</Text>
        <Pressable
          role="button"
          aria-label={`${title}说明`}
          className="size-9 items-center justify-center active:opacity-60"
          onPress={() =>
            AlertDialog.Dialog({
              title: '物料说明',
              description: explanation,
              showCancel: false,
              confirmBtnTitle: '我知道了',
            })
          }
        >
          <Icon name="help" className="size-4 fill-note" />
        </Pressable>
        {hint && <Text className="text-xs text-hint">{hint}</Text>}
      </View>
      {materials.map(({ id, name, expiry }) => (
        <Material key={id} {...material} name={name} expiry={expiry} onPress={() => onPress(id)} />
      ))}
    </>
  );

/**
 * Limits the unopened materials alone; opened ones are all shown.
 */
const fewRows = 3;

/** The shop's materials that are about to expire. A press notes that one is gone. */
export function FoodExpired() {
  const { opened, unopened, discard, noteUsedUp } = useMaterials();
  const [isCollapsed, setCollapsed] = useState(true);
  // With five unopened materials three are shown at first, while the count at the top still
  // includes all five.
  const shownUnopened = isCollapsed ? unopened.slice(0, fewRows) : unopened;
  // Works on the rows as shown, so unfolding or folding the list starts the short pause too. It
  // has to stay above the early return, since hooks must run on each render.
  const hasJustMoved = useJustMoved([...opened, ...shownUnopened]);
  if (!opened.length && !unopened.length) return null;
  return (
    <View className="gap-2">
      <View className="min-h-8 flex-row items-center justify-between">
        <Text className="font-semibold">食品过期提醒</Text>
        <View className="flex-row items-center gap-1">
          <Text className="text-sm text-label">即将过期</Text>
          <CountPill>{opened.length + unopened.length}</CountPill>
        </View>
      </View>
      <Materials
        title="已开封物料"
        explanation="指的是从仓库拿出后拆封的物料"
        materials={opened.map(({ id, name, expirationTime }) => ({ id, name, expiry: expirationTime }))}
        action="已丢弃"
        hasJustMoved={hasJustMoved}
        onPress={discard}
      />
      <Materials
        title="原始包装未开封物料"
        explanation="指的是收到货物开始盘点台账时的物料"
        hint="（报废请至Velmo小程序操作）"
        materials={shownUnopened.map(({ id, productName, expirationDate }) => ({
          id,
          name: productName,
          expiry: expirationDate,
        }))}
        action="已耗完"
        hasJustMoved={hasJustMoved}
        onPress={noteUsedUp}
      />
      {unopened.length > fewRows && (
        <Pressable
          role="button"
          className="min-h-11 justify-center self-end px-2 active:opacity-60"
          onPress={() => setCollapsed(!isCollapsed)}
        >
          <Text className="text-sm text-primary">{isCollapsed ? '点击查看更多' : '收起'}</Text>
        </Pressable>
      )}
    </View>
  );
}
