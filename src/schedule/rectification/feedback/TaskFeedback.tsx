import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { disinfectionKeys } from '@/disinfection/disinfectionApi';
import { passLoginEnd, ServerError } from '@/http/errors';
import { soundAction, soundText } from '@/http/sound';
import { stepError } from '@/http/stepError';
import { disposeResult } from '@/shell/bridge/types';
import { webviewRefPlugin } from '@/shell/bridge/WebViewPlugin';
import { ShopRouterTable } from '@/shell/routes/names';
import { useScreenName, useScreenParams } from '@/shell/routes/useScreenParams';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import { earlierTaken } from '@/task/answering/submits';
import { FeedbackMedia } from '@/task/issues/FeedbackMedia';
import type { FeedbackFormValues } from '@/task/issues/feedbackForm';
import { feedbackKey, submitAnswer } from '@/task/issues/submitStep';
import { useFeedbackMedia } from '@/task/issues/useFeedbackMedia';
import { handleAIIdentifyError, handleRectficationFeedback } from '@/task/taskApi/rectificationSteps';
import { rectTodayListKey } from '@/task/taskApi/rectifications';
import type { ServiceId } from '@/task/types';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { rectificationCountKey } from '@/visit/supervisorApi/counts';
import { useFollowRefusal, useRefreshIssues } from '../useRefreshIssues';
import { FeedbackFrame } from './FeedbackFrame';
import { HandlerRow } from './HandlerRow';
import { useTakenAnswer } from './useTakenAnswer';
import { useUntilSent } from './useUntilSent';

/** What the user may see next; the form stays until it has come. */
const staleKeys = [
  rectTodayListKey,
  rectificationCountKey,
  disinfectionKeys.issuesOfReport,
  disinfectionKeys.taskDetail,
  disinfectionKeys.reportDetail,
];

const missing = ({ content, pics }: FeedbackFormValues, mustUpload?: boolean) => {
  if (!content && !pics?.length) return '请至少填写详细说明或照片之一';
  if (mustUpload && !pics?.length) return '整改必须上传整改照片或视频';
  return undefined;
};

/** Has the companion page that is open, if any, load its issues again. */
const refreshPage = () => {
  const news = disposeResult(true, { type: 'refresh' });
  webviewRefPlugin.tell(JSON.stringify(news));
};

const isDisinfection = (kind = '') => ['DAILY_DISINFECTION', 'EXIGENCY_DISINFECTION'].includes(kind);

/** A text with photos and videos: the shop's feedback to an issue, or what the opener of the form makes of it. */
export function TaskFeedback() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const name = useScreenName();
  const params = useScreenParams<'TaskFeedback'>();
  const { type, id = '', patrolTaskTypeSub, rectifyMustUpload } = params;
  const tips = soundText(params.tips);
  const documentTitle = soundText(params.documentTitle);
  const draft = `${name} ${type} ${id}`;
  const [values, setValues] = useState(useFoundDraft<FeedbackFormValues>(draft) ?? {});
  const { isBusy, run } = useRunOnce();
  const { isBusy: isAdding, run: runMenu } = useRunOnce();
  const forgetDraft = useKeepDraft(draft, () => values, { isAdding, isSending: isBusy });
  const refreshIssues = useRefreshIssues();
  const followRefusal = useFollowRefusal();
  const findTaken = useTakenAnswer(params);
  const untilSent = useUntilSent(findTaken);
  const pics = values.pics ?? [];
  const pickMedia = useFeedbackMedia({
    shopId: params.shopId,
    hasVideo: !tips,
    checkSolidColor: (params.title || name) === ShopRouterTable.TaskFeedback,
    count: pics.length,
  });

  useLayoutEffect(() => {
    if (documentTitle) navigation.setOptions({ title: documentTitle });
  }, [navigation, documentTitle]);

  const add = () =>
    runMenu(async () => {
      const added = await pickMedia();
      if (added.length) setValues((held) => ({ ...held, pics: [...(held.pics ?? []), ...added] }));
    });
  const remove = (fileId: ServiceId) =>
    setValues((held) => ({ ...held, pics: held.pics?.filter((file) => file.id !== fileId) }));

  const submit = async () => {
    const submitOwn = soundAction(params.submit);
    if (submitOwn) {
      await untilSent(async () => submitOwn(values, leave), '审核没有提交，是否重试？');
      return;
    }
    const title = missing(values, rectifyMustUpload);
    if (title) {
      showToast({ title, icon: 'none' });
      return;
    }
    const text = values.content;
    const images = pics.flatMap((file) => file.id || []);
    const send = () =>
      type === 'feedback'
        ? handleRectficationFeedback({ id, patrolTaskTypeSub, text, images })
        : handleAIIdentifyError({ reportId: id, text, images });
    let isOwn: boolean;
    try {
      const content = { text, files: images };
      isOwn = await untilSent(
        () => submitAnswer(feedbackKey(type, id), content, send, findTaken),
        '反馈没有提交，是否重试？',
      ).catch(followRefusal);
    } catch (error) {
      passLoginEnd(error);
      if (error instanceof ServerError) refreshPage();
      showToast({ title: '提交反馈失败，请稍后再试～', icon: 'none', duration: 2000, position: 'bottom' });
      throw stepError('问题反馈提交失败', error);
    }
    forgetDraft();
    showToast({ title: isOwn ? '提交反馈成功' : earlierTaken, icon: 'none', duration: 2000 });
    await refreshIssues(staleKeys);
    refreshPage();
    leave();
  };

  return (
    <FeedbackFrame tips={tips} isBusy={isBusy} onSubmit={() => run(submit)}>
      <View className="gap-3 bg-white p-4">
        <Text className="text-sm font-medium">详细说明</Text>
        <Textarea
          className="min-h-24 border-0 bg-muted text-sm"
          placeholder="输入详细的情况说明，最多140字"
          maxLength={140}
          value={values.content ?? ''}
          editable={!isBusy}
          onChangeText={(content) => setValues((held) => ({ ...held, content }))}
        />
        <Text className="text-sm font-medium">
          {rectifyMustUpload && <Text className="text-sm text-required">*</Text>}照片
        </Text>
        <FeedbackMedia files={pics} isLocked={isBusy} onAdd={add} onRemove={remove} />
      </View>
      {!tips && !isDisinfection(patrolTaskTypeSub) && <HandlerRow name={params.submitedUserName} />}
    </FeedbackFrame>
  );
}
