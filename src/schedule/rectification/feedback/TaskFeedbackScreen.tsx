import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { useForm } from 'react-hook-form';
import { View } from 'react-native';
import { Filed, FormProvider } from '@/components/formFields';
import { interrupted, storedIds, unsentFiles } from '@/components/formFields/unsentFiles';
import type { UploadList, UploadSource } from '@/components/Uploader/types';
import { useCheckCompanyMember } from '@/shell/roles/permissionHooks';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import { checkAllowAlbum } from '@/strategy/patrolItems/checkAllowAlbum';
import { earlierTaken } from '@/task/answering/submits';
import { findStep, submitStep } from '@/task/issues/submitStep';
import { mostFiles } from '@/task/issues/useFeedbackMedia';
import { useRejectRectification, useSubmitRectification } from '@/task/taskApi/rectificationSteps';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useFollowRefusal, useRefreshIssues } from '../useRefreshIssues';
import { FeedbackFrame } from './FeedbackFrame';
import { HandlerRow } from './HandlerRow';
import { useUntilSent } from './useUntilSent';

interface FormValues {
  remark?: string;
  images?: UploadList;
}

const cameras: UploadSource[] = ['cameraPhoto', 'cropCameraVideo'];
const withAlbum: UploadSource[] = ['cameraPhoto', 'cropPicker', 'cropCameraVideo'];

/** One that is still on its way may yet count: the user is asked to wait for it instead. */
const hasPhoto = (images?: UploadList) =>
  storedIds(images).length > 0 || !!images?.some((file) => file?.status === 'loading') || '照片不能为空';

/** The shop's answer to a rectification; brand staff rejects one with it. */
export function TaskFeedbackScreen() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const params = useScreenParams<'TaskFeedbackScreen'>();
  const { id = '', username, rectifyMustUpload, allowAlbum, isReject } = params;
  // What was written as the shop's answer must not go out as its rejection when the role changes beneath it.
  const [isBrandStaff] = useState(useCheckCompanyMember());
  const step = isBrandStaff ? 'REJECTED' : 'FEED_BACK';
  const config = useSystemConfigStore((state) => state.config);
  const draft = `TaskFeedbackScreen ${id} ${step}`;
  const form = useForm<FormValues>({ defaultValues: useFoundDraft<FormValues>(draft) });
  const { isBusy, run } = useRunOnce();
  const readDraft = () => {
    const { remark, images } = form.getValues();
    return { remark, images: interrupted(images) };
  };
  const forgetDraft = useKeepDraft(draft, readDraft, { isSending: isBusy, form });
  const { mutateAsync: answer } = useSubmitRectification();
  const { mutateAsync: reject } = useRejectRectification();
  const refreshIssues = useRefreshIssues();
  const followRefusal = useFollowRefusal();
  const untilSent = useUntilSent(() => findStep(id, step));

  useLayoutEffect(() => {
    if (isReject) navigation.setOptions({ title: '驳回' });
  }, [navigation, isReject]);

  const submit = form.handleSubmit(async ({ remark, images }) => {
    const title = unsentFiles(images);
    if (title) {
      Toast({ type: 'text', message: title });
      return;
    }
    if (!isReject && !rectifyMustUpload && !remark && !images?.length) {
      Toast({ type: 'text', message: '请填写详细说明或者照片之一' });
      return;
    }
    const body = { id, remark, images: images && storedIds(images) };
    const send = () => (isBrandStaff ? reject(body) : answer(body));
    const isOwn = await untilSent(
      () => submitStep(id, step, send, { text: remark, files: body.images }),
      `${isBrandStaff ? '驳回' : '反馈'}没有提交，是否重试？`,
    ).catch(followRefusal);
    forgetDraft();
    if (isOwn) Toast.success(isBrandStaff ? '驳回成功' : '提交成功');
    else Toast({ type: 'text', message: earlierTaken });
    refreshIssues();
    leave();
  });

  return (
    <FormProvider value={{ form }}>
      <FeedbackFrame isBusy={isBusy} onSubmit={() => run(submit)}>
        {/* A photo that joined now would not be sent. */}
        <View className="gap-4 bg-white px-4 py-4" pointerEvents={isBusy ? 'none' : 'auto'}>
          <Filed.Input
            name="remark"
            label="详情说明"
            inputOptions={{
              multiline: true,
              maxLength: 140,
              placeholder: '输入详细的情况说明，最多140字',
              editable: !isBusy,
            }}
          />
          <Filed.Photos
            name="images"
            label="照片"
            maxCount={mostFiles}
            pickerType={checkAllowAlbum(allowAlbum, config) ? withAlbum : cameras}
            rules={{
              required: { value: !!rectifyMustUpload, message: '照片不能为空' },
              validate: (images?: UploadList) => !rectifyMustUpload || hasPhoto(images),
            }}
          />
        </View>
        <HandlerRow name={username} />
      </FeedbackFrame>
    </FormProvider>
  );
}
