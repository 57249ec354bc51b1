import { without } from 'es-toolkit';
import { useEffect, useRef, useState } from 'react';
import { createStore } from 'zustand/vanilla';
import { interrupted } from '@/components/formFields/unsentFiles';
import { isMeant } from '@/components/isMeant';
import type { UploadList } from '@/components/Uploader/types';
import type { UploadAction } from '@/components/Uploader/useUploadResume';
import { isInDoubt, passLoginEnd } from '@/http/errors';
import { randomUuid } from '@/platform/random';
import { EndedLoginError } from '@/shell/http/HTTPClient';
import { emptyAtLoginEnd, inLogin, keepForSameUser } from '@/shell/loginEnd';
import { inPlainWords } from '@/shell/media/uploadFiles';
import { useUpload } from '@/shell/media/useUpload';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useAuth } from '@/shell/stores/useAuth';
import { untilDone } from '@/shell/untilDone';
import { useFoundDraft, useKeepDraft } from '@/shell/useDraft';
import type { ServiceId } from '@/task/types';
import { showToast, withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { errorText } from '@/ui/errorText';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useIsGone } from '@/ui/hooks/useIsGone';
import { useOwnScreen } from '@/ui/hooks/useOwnScreen';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { toggleValue } from '@/ui/toggleValue';
import { useCorpExigencyReported, useShopExigencyReported } from '../disinfectionApi';
import type { ExigencyReportedBody } from '../types';
import { useDisinfectionRefresh } from '../useDisinfectionRefresh';
import { useFormFiles } from './useFormFiles';

/** The situation that the user has to put into words. */
export const otherSituation = '其他';

interface ExigencyForm {
  shopId?: string;
  /** In the order in which they were pressed. */
  positiveSituations: string[];
  positiveSituationExplain?: string;
  assignDisinfectionCompanyId?: ServiceId;
}

/** What still keeps a request from being sent. */
const missingIn = (form: ExigencyForm, isBrandStaff: boolean) => {
  const { shopId, positiveSituations, positiveSituationExplain, assignDisinfectionCompanyId } = form;
  if (isBrandStaff && !shopId) return '请选择门店';
  if (!positiveSituations.length) return '阳性情况不能为空';
  if (positiveSituations.includes(otherSituation) && !positiveSituationExplain) return '请填写其他情况说明';
  if (isBrandStaff && assignDisinfectionCompanyId === undefined) return '请选择消杀公司';
  return undefined;
};

/**
 * Stores a photo or video of the request; its tile tells how that goes. Once that `isLost` with the form, while a request
 * waits for the file, the user is asked whether to try again.
 */
const useUploadImage = (isLost: () => boolean): UploadAction => {
  const { uploadFile } = useUpload();
  return async ({ file: { uri, type, chromaticValue } }) => {
    const file = { uri, fileName: randomUuid(), contentType: type, chromaticValue };
    const isVideo = type.includes('video');
    const question = `${isVideo ? '视频' : '照片'}没有保存，是否重试？`;
    const store = () => uploadFile([file], { loading: true }).catch(inPlainWords);
    const [stored] = (await untilDone(store, question, isLost)) ?? [];
    if (!stored) throw new Error('没有文件记录');
    const { id: fileId, name: filename, url: fileUrl, snapshotUrl } = stored;
    return { fileId, filename, fileUrl, snapshotUrl, type: isVideo ? 'video' : 'image' };
  };
};

/**
 * The shops for which a request was sent and not answered: there may be a task. Kept beyond the form, which the user may
 * close and fill in anew, or find again after the end of the login or of the app.
 */
const unanswered = createStore<Record<string, boolean>>()(() => ({}));
unanswered.subscribe(
  keepForSameUser('requests', unanswered.getState, (held) =>
    unanswered.setState((since) => ({ ...held, ...since })),
  ),
);
emptyAtLoginEnd(unanswered);

const notSent = '消杀任务没有提交';
const inDoubt = '上次提交没有收到回复，任务可能已经创建。是否再次提交？';

/** Sends a request as the user's role does. Once it `isLost` with the form, a failure asks whether to try again. */
const useReport = (isBrandStaff: boolean, isLost: () => boolean) => {
  const { mutateAsync: reportAsBrand } = useCorpExigencyReported();
  const { mutateAsync: reportAsShop } = useShopExigencyReported();
  const refresh = useDisinfectionRefresh();
  const ownScreen = useOwnScreen();
  const [isAsking, setAsking] = useState(false);

  const send = async (body: ExigencyReportedBody) => {
    const shopId = String(body.shopId);
    const request = () => (isBrandStaff ? reportAsBrand : reportAsShop)(body);
    unanswered.setState({ [shopId]: true });
    try {
      await withLoading('提交中', request, { screen: ownScreen() });
      unanswered.setState({ [shopId]: false });
    } catch (error) {
      // With the login over, the store is the next user's.
      if (!(error instanceof EndedLoginError)) unanswered.setState({ [shopId]: isInDoubt(error) });
      throw error;
    } finally {
      // The lists to which the user has gone back were loaded before the service had the request.
      if (isLost()) void refresh();
    }
  };

  const isMeantAgain = async () => {
    const wasLost = isLost();
    setAsking(true);
    const isAgain = await isMeant(inDoubt);
    setAsking(false);
    if (!isAgain || wasLost || !isLost()) return isAgain;
    // Another role has taken the form beneath the question: all that it held waits for its own.
    showToast({ title: notSent, icon: 'none' });
    return false;
  };

  /** Answers whether the request was sent. */
  const report = async (body: ExigencyReportedBody) => {
    if (unanswered.getState()[String(body.shopId)] && !(await isMeantAgain())) return false;
    const question = (error: unknown) => (isInDoubt(error) ? inDoubt : `${notSent}，是否重试？`);
    await untilDone(() => send(body), question, isLost);
    return true;
  };
  return { report, isAsking };
};

/** The form with which brand staff or a shop asks for an emergency disinfection. */
export function useDisinfectionService() {
  const { leave } = useOwnStack();
  const { isBrandStaff } = useRoleKinds();
  // What was begun for one shop is not ordered for another that has become the current one beneath the form.
  const currentShop = useAuth((state) => state.currentShopInfo);
  const [ownShop = currentShop] = useState(currentShop);
  const draft = `disinfection request ${isBrandStaff ? 'brand' : ownShop?.shopId}`;
  const found = useFoundDraft<{ form: ExigencyForm; files?: UploadList }>(draft);
  const [form, setForm] = useState<ExigencyForm>(found?.form ?? { positiveSituations: [] });
  const files = useFormFiles(found?.files);
  const { isBusy, run } = useRunOnce();
  const isGone = useIsGone();
  const ownScreen = useOwnScreen();
  const uploadImage = useUploadImage(() => isGone.current && files.isAwaited());
  const { report, isAsking } = useReport(isBrandStaff, () => isGone.current);
  const readDraft = () => ({ form, files: interrupted(files.read()) });
  useKeepDraft(draft, readDraft, { isSending: isBusy && !isAsking });
  const [isPressed, setPressed] = useState(false);
  // Read when the form closes, which may be before the last change of the state is drawn.
  const isWaiting = useRef(false);
  const wait = (isOn: boolean) => {
    isWaiting.current = isOn;
    setPressed(isOn);
  };

  const change = (values: Partial<ExigencyForm>) => setForm((held) => ({ ...held, ...values }));
  const onChange = (situation: string) =>
    setForm((held) => ({
      ...held,
      positiveSituations: toggleValue(held.positiveSituations, situation),
    }));

  const submit = async (tapped: ExigencyForm) => {
    const missing = missingIn(tapped, isBrandStaff);
    if (missing) {
      showToast({ title: missing, icon: 'error', mask: true });
      return;
    }
    const box = { screen: ownScreen() };
    const images = await withLoading('上传中', () => inLogin(files.stored()), box).catch((error) => {
      passLoginEnd(error);
      showToast({ title: isGone.current ? notSent : errorText(error), icon: 'error', mask: true });
      throw error;
    });
    const { positiveSituations, ...values } = tapped;
    const body = {
      ...values,
      positiveSituations: without(positiveSituations, otherSituation),
      otherPositiveSituation: positiveSituations.includes(otherSituation),
      positiveSituationImageIds: images.length ? images : undefined,
    };
    if (!(await report(body))) return;
    showToast({ title: '创建成功', icon: 'success', mask: true });
    // The screen may hold the form of another role by now.
    if (!isGone.current) leave();
  };
  // A further tap starts the wait anew, with what the form holds then.
  const submitSoon = useDebounce(
    (tapped: ExigencyForm) => {
      wait(false);
      run(() => submit(tapped));
    },
    2000,
    lastOfBurst,
  );
  useEffect(
    () => () => {
      if (isWaiting.current) showToast({ title: notSent, icon: 'none' });
    },
    [],
  );
  const shopId = isBrandStaff ? form.shopId : ownShop?.shopId;
  const onSubmitCallback = () => {
    wait(true);
    submitSoon({ ...form, shopId });
  };

  return {
    isBrandStaff,
    ownShop,
    form,
    change,
    onChange,
    startFiles: found?.files,
    onFilesChange: files.onChange,
    uploadImage,
    onSubmitCallback,
    isBusy,
    isPressed,
  };
}
