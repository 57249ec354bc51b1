/*
 * Draws one form that puts every kind of field used here under a single react-hook-form instance,
 * shared with the fields through FormProvider. Each field registers itself by name, and the rules
 * passed to it decide whether handleSubmit lets the values through to send. What would be sent is
 * then printed as JSON at the foot of the page, so the result can be read without a server.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { ScrollView } from 'react-native';
import formFields, { FormProvider } from '@/components/formFields';
import type { UploadList } from '@/components/Uploader/types';
import { useGlobalOssToken } from '@/shell/loaders/useGlobalOssToken';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * The value is the position in the list, so the first reason is stored as 0 and not as its text; 0
 * is a real choice here.
 */
const reasons = ['地面有积水', '食材未加盖', '设备未清洁'].map((label, value) => ({ label, value }));
const people = ['张三', '李四', '王五'].map((label, value) => ({ label, value }));
const days = Array.from({ length: 30 }, (_, day) => ({ label: `${day + 1}`, value: day + 1 }));
const frequencies = [
  { label: '每天', value: 'DAY' },
  { label: '每周', value: 'WEEK' },
];

/**
 * Builds the react-hook-form rule whose message becomes the error text when the field is empty.
 */
const required = (message: string) => ({ required: { value: true, message } });

interface Situation {
  photos?: UploadList;
  frequency?: string;
}

/** Photos are stored with the login that the app has left in this browser. */
function SituationForm() {
  useGlobalOssToken();
  const form = useForm<Situation>({ mode: 'onChange' });
  const [sent, setSent] = useState('');
  // Watching makes this component draw again on each change, which the frequency picker needs: its
  // formatValue turns the stored 'WEEK' back into 每周, and is undefined before a choice.
  const frequency = form.watch('frequency');
  const send = ({ photos = [], ...others }: Situation) => {
    // Keeps the stored file ids of finished uploads only. An item still uploading, or one without
    // a fileId, yields an empty array that flatMap drops.
    const files = photos.flatMap((item) => (item?.status === 'done' ? (item.origin?.fileId ?? []) : []));
    // The photos are replaced by their ids; the other fields go out as the form holds them.
    setSent(JSON.stringify({ ...others, files }));
  };
  return (
    <ScrollView contentContainerClassName="gap-4 p-4">
      <FormProvider value={{ form }}>
        <formFields.Checkbox
          name="reasons"
          label="不合格原因"
          rules={required('请选择不合格原因')}
          checkboxProps={{ multiple: true, options: reasons }}
        />
        <formFields.Photos
          name="photos"
          label="照片"
          rules={required('请上传照片或视频')}
          pickerType={['cameraPhoto', 'cropCameraVideo', 'cropPicker']}
        />
        <formFields.Input
          name="remark"
          label="详情说明"
          rules={required('请填写详情说明')}
          inputOptions={{ multiline: true, maxLength: 140, placeholder: '请填写详情说明' }}
        />
        <formFields.Picker name="days" label="整改期限" rightUnit="天" picker={{ columns: days }} />
        <formFields.Selector
          name="copies"
          label="抄送人"
          lefUnit="已选择"
          rightUnit="个"
          selectorOption={{ title: '抄送人名称', multiple: true, search: true, options: people }}
        />
        <formFields.Picker
          name="frequency"
          label="循环整改频次"
          rules={required('请选择循环整改频次')}
          formatValue={frequencies.find(({ value }) => value === frequency)?.label}
          picker={{ columns: frequencies }}
        />
        <formFields.DatePicker
          name="end"
          label="截止时间"
          rules={required('请选择截止时间')}
          dateFormat="YYYY-MM-DD"
          datePicker={{ title: '截止时间', mode: 'Y-D' }}
        />
      </FormProvider>
      <Button onPress={form.handleSubmit(send)}>
        <Text>提交</Text>
      </Button>
      <Text>{sent}</Text>
    </ScrollView>
  );
}

export const demo: Demo = { title: '表单字段 formFields', draw: () => <SituationForm /> };
