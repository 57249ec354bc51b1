import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import type { FieldError } from 'react-hook-form';
import { Keyboard, Pressable, TextInput, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { DatePicker } from '@/ui/components/datePicker/DatePicker';
import { Text } from '@/ui/components/text/Text';
import { type ControllerRenderItemType, ControllerRenderItemType as kinds } from './fields';
import { PhotoSlot } from './PhotoSlot';

/** The end of a licence's validity. */
export interface Term {
  endDate?: string | null;
  inconsistency?: boolean;
}

interface ControllerRenderItemProps {
  /** Photos have none. */
  label?: string;
  value?: string | Term | null;
  onChange: (value: string | Term) => void;
  isExpired?: boolean;
  /** Shows the value without letting it be changed. */
  isLocked: boolean;
  type?: ControllerRenderItemType;
  /** Drawn in an empty photo frame. */
  placeholder?: ReactNode;
  /** Stands below a photo. */
  extra?: ReactNode;
  /** Of the photo frame. */
  className?: string;
  error?: FieldError;
  /** Reads a stored photo; when it fails the photo is not taken. */
  ocr?: (originUrl: string) => Promise<unknown>;
}

const format = 'YYYY-MM-DD';
/** Licences were issued long ago, and may hold for long. */
const bounds = { min: new Date(1980, 0, 1), max: new Date(2099, 11, 31) };

const inWords = (day?: string | null) => (day ? dayjs(day).format('YYYY年MM月DD日') : '');

/** Lets the user turn to a day; nothing is chosen when they turn away. */
const pickDay = async (title: string, current?: string | null) => {
  const defaultValue = current && dayjs(current).isValid() ? dayjs(current).toDate() : new Date();
  const { action, value } = await DatePicker({ title, mode: 'Y-D', defaultValue, ...bounds });
  return action === 'confirm' ? dayjs(value).format(format) : undefined;
};

interface DayBoxProps {
  text: string;
  isGrey: boolean;
  onPress: () => void;
}

const DayBox = ({ text, isGrey, onPress }: DayBoxProps) => (
  <Pressable
    role="button"
    className="min-h-10 flex-1 justify-center rounded bg-panel px-3 py-2 active:opacity-70"
    onPress={() => {
      Keyboard.dismiss();
      if (!isGrey) onPress();
    }}
  >
    <Text className={cn('text-sm', isGrey ? 'text-muted-foreground' : 'text-black')}>{text}</Text>
  </Pressable>
);

type InputProps = Pick<
  ControllerRenderItemProps,
  'value' | 'onChange' | 'isLocked' | 'type' | 'label' | 'error'
>;

const dayOf = (value: InputProps['value']) => (typeof value === 'string' ? value : undefined);
const termOf = (value: InputProps['value']): Term => (typeof value === 'object' && value ? value : {});

function DateInput({ value, onChange, isLocked }: InputProps) {
  const day = dayOf(value);
  const choose = async () => {
    const picked = await pickDay('选择注册日期', day);
    if (picked) onChange(picked);
  };
  return <DayBox text={inWords(day)} isGrey={isLocked} onPress={choose} />;
}

function TermInput({ value, onChange, isLocked }: InputProps) {
  const { endDate, inconsistency } = termOf(value);
  const isEndless = inconsistency === true;
  const choose = async () => {
    const picked = await pickDay('选择有效期截止日期', endDate);
    if (picked) onChange({ endDate: picked, inconsistency: false });
  };
  const end = isEndless ? '长期' : inWords(endDate);
  return (
    <View className="flex-row items-center gap-3">
      <DayBox text={end && `有效期 至 ${end}`} isGrey={isLocked || isEndless} onPress={choose} />
      <Checkbox
        label="长期"
        value={isEndless}
        disabled={isLocked}
        onChange={(checked) =>
          onChange(
            checked === true
              ? { endDate: '9999-12-31', inconsistency: true }
              : { endDate: undefined, inconsistency: false },
          )
        }
      />
    </View>
  );
}

function TextField({ value, onChange, isLocked, type, label, error }: InputProps) {
  const isLong = type === kinds.TEXTAREA;
  return (
    <View className="gap-1">
      <TextInput
        aria-label={label}
        className={cn(
          'min-h-10 rounded bg-panel px-3 py-2.5 text-sm outline-none',
          isLong && 'min-h-20 align-top',
          isLocked ? 'text-muted-foreground' : 'text-black',
        )}
        multiline
        editable={!isLocked}
        value={dayOf(value) ?? ''}
        maxLength={isLong ? 100 : 50}
        keyboardType={type === kinds.TEXT_NUMBER ? 'numeric' : undefined}
        // An iPhone parts the syllables of a pinyin word by U+2006. Without them the field's text would be another one,
        // which ends the word as Latin letters.
        onChangeText={(text) => onChange(text.replace(/[^\S\u2006]/g, ''))}
        onEndEditing={({ nativeEvent }) => onChange(nativeEvent.text.replace(/\s/g, ''))}
      />
      {!isLong && error?.type === 'pattern' && <Text className="text-xs text-danger">{error.message}</Text>}
    </View>
  );
}

const inputs = {
  [kinds.TEXT]: TextField,
  [kinds.TEXT_NUMBER]: TextField,
  [kinds.TEXTAREA]: TextField,
  [kinds.DATE]: DateInput,
  [kinds.DATE_RANGE]: TermInput,
};

/** One field of the licence form: its caption and, by its kind, what the user types, turns to or photographs. */
export function ControllerRenderItem({
  label,
  isExpired = false,
  type = kinds.TEXT,
  placeholder,
  extra,
  className,
  ocr,
  ...input
}: ControllerRenderItemProps) {
  if (type === kinds.UPLOAD) {
    const { value, onChange, isLocked } = input;
    return (
      <PhotoSlot
        address={dayOf(value)}
        onChange={onChange}
        isLocked={isLocked}
        placeholder={placeholder}
        extra={extra}
        className={className}
        ocr={ocr}
      />
    );
  }
  const Input = inputs[type];
  return (
    <View className={cn('flex-row gap-3 py-2', isExpired && 'rounded bg-danger/10')}>
      <View className="w-28 justify-center">
        <Text className="text-sm text-body">{label}</Text>
        {isExpired && <Text className="text-xs text-danger">(过期)</Text>}
      </View>
      <View className="flex-1">
        <Input {...input} type={type} label={label} />
      </View>
    </View>
  );
}
