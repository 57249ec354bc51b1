/*
 * Edits one contact in a form, either a new one or one whose values come with the route. `Field`
 * ties each input to react-hook-form, and the button runs `submitForm`, which is given `save`.
 * `save` sends the values through the matching change of the contact API and then leaves the
 * stack.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { type Control, Controller, type RegisterOptions, useForm } from 'react-hook-form';
import { type KeyboardTypeOptions, ScrollView, View } from 'react-native';
import { VortaInput } from '@/ui/components/input/VortaInput';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { BarButton, ButtonBar } from '../../components/ButtonBar';
import { whileBusy } from '../../components/whileBusy';
import { submitForm } from '../../forms/useSubmit';
import { useAuth } from '../../login/useAuth';
import { useParams } from '../../navigation/useRepairNavigation';
import { useContractAdd, useContractUpdate } from '../contactApi';
import { typedMobile } from '../typedMobile';

interface ContactValues {
  shopContact: string;
  shopContactMobile: string;
}

interface FieldProps {
  control: Control<ContactValues>;
  name: keyof ContactValues;
  label: string;
  placeholder: string;
  maxLength?: number;
  /**
   * This and the other props that `Field` does not name itself are passed on to the input as they
   * are.
   */
  keyboardType?: KeyboardTypeOptions;
  /** What the field holds once its text has become another. */
  take?: (text: string, held: string) => string;
  rules: RegisterOptions<ContactValues, keyof ContactValues>;
}

/**
 * `take` sees both the new text and the value held so far, so it can refuse an edit by returning
 * the held value. Without it the text is stored as typed.
 */
const Field = ({ control, name, label, rules, take = (text) => text, ...input }: FieldProps) => (
  <Controller
    control={control}
    name={name}
    rules={rules}
    render={({ field: { value, onChange } }) => (
      <View className="flex-row items-center gap-3 px-4">
        <Text className="text-sm">{label}</Text>
        <VortaInput
          className="flex-1 border-0 px-0 text-right text-sm"
          value={value}
          onChangeText={(text) => onChange(take(text, value))}
          {...input}
        />
      </View>
    )}
  />
);

export function ContactEditScreen() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const { type, id, shopContact, shopContactMobile } = useParams<'contract-detail'>();
  // Without an id there is nothing to update, so such a route adds a contact whatever its type
  // says.
  const isNew = type === 'add' || id === undefined;
  const shopId = useAuth((state) => state.shopId);
  const { mutateAsync: add } = useContractAdd();
  const { mutateAsync: update } = useContractUpdate();
  // The route's values are read as defaults when the form is made. A missing one becomes an empty
  // text, so that the inputs have a string from the start.
  const form = useForm<ContactValues>({
    defaultValues: { shopContact: shopContact ?? '', shopContactMobile: shopContactMobile ?? '' },
  });
  const { isBusy, run } = useRunOnce();

  useLayoutEffect(
    () => navigation.setOptions({ title: isNew ? '新增联系人' : '编辑联系人' }),
    [navigation, isNew],
  );

  const save = async (values: ContactValues) => {
    // `leave` comes after the await: a failed request throws past it, and the form stays open with
    // what was typed. Only a new contact is sent with the shop's id; a known one goes by its own.
    await whileBusy('', () => (isNew ? add({ shopId, ...values }) : update({ id, ...values })));
    leave();
  };

  // The name is checked with `trim`, as `required` would let blanks through; the value itself is
  // sent untrimmed. The mobile pattern takes 11 digits from 1 and then 3 to 9, so 138 0001 0001
  // without its spaces passes and one that begins with 12 fails. That field has no `maxLength`,
  // since a cut at 11 characters would clip a pasted +86 number before `typedMobile` could strip
  // the prefix.
  return (
    <View className="flex-1 bg-panel">
      {/* A tap beside the fields puts the keyboard away, which covers the button on an iPhone. */}
      <ScrollView contentContainerClassName="p-4" keyboardShouldPersistTaps="handled">
        <View className="rounded-lg bg-white">
          <Field
            control={form.control}
            name="shopContact"
            label="门店联系人"
            placeholder="请输入门店联系人"
            maxLength={10}
            rules={{ validate: (contact) => !!contact.trim() || '门店联系人不能为空' }}
          />
          <Separator />
          <Field
            control={form.control}
            name="shopContactMobile"
            label="联系方式"
            placeholder="请输入联系方式"
            keyboardType="phone-pad"
            take={typedMobile}
            rules={{
              required: '联系方式不能为空',
              pattern: { value: /^1[3-9]\d{9}$/, message: '请输入正确的手机号' },
            }}
          />
        </View>
      </ScrollView>
      <ButtonBar>
        <BarButton
          title="确定"
          disabled={isBusy}
          isWaiting={isBusy}
          onPress={() => run(() => submitForm(form, save))}
        />
      </ButtonBar>
    </View>
  );
}
