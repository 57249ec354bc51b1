import type { ReactNode } from 'react';
import { Controller } from 'react-hook-form';
import { ScrollView, View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Loading } from '@/ui/components/loading/Loading';
import { Separator } from '@/ui/components/separator/Separator';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { BarButton, ButtonBar } from '../components/ButtonBar';
import { SectionTitle } from '../components/SectionTitle';
import { DeviceInfo } from '../equipment/DeviceInfo';
import { AttachmentField } from '../forms/AttachmentField';
import { FormSelectRow } from '../forms/FormSelectRow';
import { PickerField } from '../forms/PickerField';
import { useRepairNavigation } from '../navigation/useRepairNavigation';
import { Service } from '../orders/orderVocabulary';
import { containsNegativeHundred } from '../vortaUtils';
import { ContactInfo } from './ContactInfo';
import { Tag, Tags } from './Tags';
import type { useRepairForm } from './useRepairForm';

interface RepairFormProps {
  form: ReturnType<typeof useRepairForm>;
  attachmentHint: string;
}

const Card = ({ children }: { children: ReactNode }) => (
  <View className="gap-3 rounded-lg bg-white p-4">{children}</View>
);

export function RepairForm({ form, attachmentHint }: RepairFormProps) {
  const { control, repairTypes, priorities, services, selectContract, isBusy, submit } = form;
  const navigation = useRepairNavigation();
  const needsDescription = containsNegativeHundred(repairTypes);
  const tags = form.repairDetail?.repairTags ?? [];

  const chosenTags = (ids: number[]) =>
    ids.flatMap((id) => tags.find(({ repairTypeId }) => repairTypeId === id) ?? []);

  if (form.loading) return <Loading className="flex-1 justify-center" />;
  // The fields' order is that in which their errors are told.
  return (
    <View className="flex-1 bg-panel">
      <ScrollView
        contentContainerClassName="gap-3 p-4"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <Card>
          <ContactInfo shopContactInfo={form.repairDetail?.shopContactInfo} />
          <Separator />
          <DeviceInfo {...form.asset} />
        </Card>
        <Card>
          <SectionTitle title="故障现象" />
          <Controller
            control={control}
            name="repairTypes"
            rules={{ validate: (value) => value.length > 0 || '故障现象不能为空' }}
            render={({ field: { onChange } }) => (
              <Tags onChange={(ids) => onChange(chosenTags(ids))}>
                {tags.map(({ repairTypeId, repairTypeName }) => (
                  <Tag key={repairTypeId} label={repairTypeName} value={repairTypeId} />
                ))}
              </Tags>
            )}
          />
          <View className="flex-row rounded-lg bg-muted p-2">
            {needsDescription && <Icon name="vorta-require" />}
            <Controller
              control={control}
              name="repairDesc"
              rules={{ required: needsDescription && '请补充故障描述' }}
              render={({ field: { value, onChange } }) => (
                <Textarea
                  className="flex-1 border-0 bg-muted p-0 text-sm"
                  placeholder="请详细描述您遇到的问题"
                  returnKeyType="done"
                  maxLength={200}
                  value={value ?? ''}
                  onChangeText={onChange}
                />
              )}
            />
          </View>
        </Card>
        <Card>
          <SectionTitle title="故障照片或视频" />
          <Text className="text-xs text-muted-foreground">{attachmentHint}</Text>
          <AttachmentField form={form} name="files" required="附件不能为空" />
        </Card>
        <Card>
          <PickerField
            control={control}
            name="priority"
            title="紧急程度"
            required="紧急程度不能为空"
            choices={priorities}
          />
        </Card>
        <Card>
          <PickerField
            control={control}
            name="serviceType"
            title="服务类型"
            required="服务类型不能为空"
            choices={{
              ...services,
              data: services.data.filter(({ enumCode }) => enumCode !== Service.SHOP_SELF_REPAIR),
            }}
          />
        </Card>
        <Card>
          <Controller
            control={control}
            name="contractInfo"
            rules={{ required: '联系人不能为空' }}
            render={() => (
              <FormSelectRow
                required
                title="联系人"
                desc={
                  selectContract &&
                  `${selectContract.shopContact ?? ''}  ${selectContract.shopContactMobile ?? ''}`
                }
                onPress={() => navigation.navigate('contract-list')}
              />
            )}
          />
        </Card>
      </ScrollView>
      <ButtonBar>
        <BarButton title="提交" disabled={isBusy} onPress={submit} />
      </ButtonBar>
    </View>
  );
}
