import { type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { MenuItem } from '../actionSheet/ActionSheetListItem';
import { actionSheet } from '../actionSheet/actionSheet';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';

export interface TypeSelectedHandle {
  /** Sets the choice without calling `onChange`. */
  onReset: (value?: string) => void;
}

export interface TypeSelectedProps {
  ref?: Ref<TypeSelectedHandle>;
  /** Shown while nothing is chosen, or the entry "ALL". */
  title?: string;
  /** The menu's title where it is another one; null leaves it out. */
  popupTitle?: string | null;
  menuItems?: readonly MenuItem[];
  /** Gives the entries while there are no `menuItems`; the menu stays closed when it gives none either. */
  loadItems?: () => Promise<readonly MenuItem[] | undefined>;
  /** Chosen at first; later changes of it do nothing. */
  initValue?: string;
  /** Shows the clear button while something is chosen. */
  allowClear?: boolean;
  /** Shows the clear button always. */
  isClear?: boolean;
  /** A clear goes back to `initValue`, else to no choice. */
  clearToInitial?: boolean;
  /** Told each time that the menu closes, also without a new choice. */
  onChange?: (value?: string) => void;
  /** Called in place of opening the menu; takes no further press before it has ended. */
  onPress?: () => unknown;
  onClear?: () => void;
  onBeforeOpen?: () => void;
  className?: string;
  textClassName?: string;
  iconClassName?: string;
}

/** A filter's chip, which shows the choice and lets the user choose again. */
export function TypeSelected({
  ref,
  title = '请选择',
  popupTitle,
  menuItems,
  loadItems,
  initValue,
  allowClear = false,
  isClear = false,
  clearToInitial = true,
  onChange,
  onPress,
  onClear,
  onBeforeOpen,
  className,
  textClassName,
  iconClassName,
}: TypeSelectedProps) {
  const [initial] = useState(initValue);
  const [chosen, setChosen] = useState(initial);
  const { run } = useRunOnce();
  useImperativeHandle(ref, () => ({ onReset: setChosen }), []);

  const entry = menuItems?.find((item) => item.value === chosen);
  const label = entry?.value === 'ALL' ? title : entry?.name;

  const take = usePersistFn((value: string | undefined = chosen) => {
    setChosen(value);
    onChange?.(value);
  });

  const openMenu = async () => {
    const entries = menuItems ?? (await loadItems?.());
    if (!entries) return;
    onBeforeOpen?.();
    const answer = await actionSheet({
      title: popupTitle === null ? null : popupTitle || title,
      selectedValue: chosen,
      menuItems: entries,
    });
    take(answer.value);
  };

  const clear = () => {
    onClear?.();
    setChosen(clearToInitial ? initial : undefined);
  };

  const isClearable = isClear || (allowClear && !!label);
  return (
    <Pressable
      // The button inside could not be reached by a screen reader.
      accessible={!isClearable}
      role={isClearable ? undefined : 'button'}
      className={cn('flex-row items-center gap-1.5 rounded-md bg-muted p-2 active:opacity-80', className)}
      onPress={() => run(async () => (onPress ?? openMenu)())}
    >
      <Text numberOfLines={1} className={cn('shrink text-sm font-normal', textClassName)}>
        {label || title}
      </Text>
      {isClearable ? (
        <Pressable role="button" aria-label="清除" hitSlop={10} className="active:opacity-60" onPress={clear}>
          <AppIcon name="clear" className={cn('size-[15px] fill-silver', iconClassName)} />
        </Pressable>
      ) : (
        <View className="shrink-0">
          <AppIcon name="arrowDown" className={cn('size-3 fill-label', iconClassName)} />
        </View>
      )}
    </Pressable>
  );
}
