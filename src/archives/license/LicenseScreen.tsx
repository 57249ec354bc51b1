/*
 * Shows a shop's certificates with their alerts and audit status, and lets the user renew them
 * while there are alerts. One query feeds the form, and its data counts only while it is newer
 * than the last submission. A press on 提交 validates, marks the form as sending and hands over to a
 * debounced submission, which validates again, sends, ends the editing and reloads. The outer
 * component holds the shop on display apart from the current one, so a change of shop waits until
 * the form allows it.
 */
import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { ScreenFooter } from '@/components/ScreenFooter';
import { passLoginEnd } from '@/http/errors';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import { Permission } from '@/shell/roles/Permission';
import type { ShopInfoItem } from '@/shell/stores/types';
import { useAuth } from '@/shell/stores/useAuth';
import { untilDone } from '@/shell/untilDone';
import { earlierTaken, submitSafely } from '@/task/answering/submits';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Empty } from '@/ui/components/empty/Empty';
import { Loading } from '@/ui/components/loading/Loading';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Toast } from '@/ui/components/toast/Toast';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { errorText } from '@/ui/errorText';
import { useClient } from '@/ui/hooks/useClient';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useOwnScreen } from '@/ui/hooks/useOwnScreen';
import { AlertBanner } from './AlertBanner';
import { FormContext } from './FormContext';
import { LicenseTabEnum, tabFieldsMap, tabFormValidateMap } from './fields';
import { licenseAlertsKey, useQueryCertificates, useSubmitLicense } from './licenseApi';
import { tabList } from './tabs';
import { submissionOf, useLicenseForm } from './useLicenseForm';

/**
 * Id and name share 15 characters: the id "1001" and the space leave room for 10 characters of the
 * name, and the dots bring the title to 18.
 */
const title = ({ shopId, shopName = '' }: ShopInfoItem) => {
  const text = `${shopId} ${shopName}`;
  return text.length > 15 ? `${text.slice(0, 15)}...` : text;
};

/** The button that belongs to what the user is doing; there is none while there is nothing to do. */
const buttonOf = (editing: boolean, mayEdit: boolean, hasErrors: boolean) => {
  if (!editing) return mayEdit ? '更新资质证照' : undefined;
  return hasErrors ? '下一步' : '提交';
};

interface ShopCertificatesProps {
  shopId: string;
  /** Shows the current shop, which may be another one by now. */
  showCurrent: () => void;
}

function ShopCertificates({ shopId, showCurrent }: ShopCertificatesProps) {
  const navigation = useNavigation();
  const ownScreen = useOwnScreen();
  const { invalidateQueries } = useClient();
  const queryKey = ['certificatesForAll', shopId];
  const { data, dataUpdatedAt, isLoading, isFetching, refetch } = useQueryCertificates({
    queryKey,
    params: { shopId },
    staleTime: 0,
    gcTime: 0,
  });
  const { alerts = [], license, status } = data ?? {};
  const isAuditing = status === 'AUDITING';
  // Starts at 0, which the time of loaded data exceeds; before the first load dataUpdatedAt is 0
  // too, so nothing counts as current yet.
  const [submittedAt, setSubmittedAt] = useState(0);
  // Until they are read anew, the certificates and alerts are those that the submission has answered.
  const isCurrent = dataUpdatedAt > submittedAt;
  /** From the press on: who is cut off right after it has submitted all the same. */
  const [isSending, setSending] = useState(false);
  const { form, editing, mayChangeShop, context, startEditing, showMissing, stopEditing } = useLicenseForm(
    shopId,
    isCurrent ? license : undefined,
    isAuditing,
    isSending,
  );
  // showCurrent changes with the current shop, so this runs again after a switch as well as when
  // the form lets go.
  useEffect(() => {
    if (mayChangeShop) showCurrent();
  }, [mayChangeShop, showCurrent]);
  const { mutateAsync: submitLicense } = useSubmitLicense();
  const [tab, setTab] = useState(LicenseTabEnum.资质信息);

  const refuse = () => {
    Toast.fail('请填写完整');
    showMissing(tabFormValidateMap[tab]);
  };

  // Validates only the open tab, then jumps to the first tab that is known to hold an invalid
  // field; with none left it returns to 资质信息.
  const goOn = async () => {
    if (!(await form.trigger(tabFormValidateMap[tab]))) return refuse();
    const unfinished = tabList.find(({ key }) => form.getFieldState(tabFieldsMap[key]).invalid);
    setTab(unfinished?.key ?? LicenseTabEnum.资质信息);
  };

  // throwOnError matters: without it a failed refetch would resolve with the data loaded earlier,
  // and its old status would pass for the server's answer.
  const isTaken = async () => (await refetch({ throwOnError: true })).data?.status === 'AUDITING';
  const submit = useDebounce(
    async () => {
      // What a colleague has submitted since the press may have ended the editing.
      if (!editing || !(await form.trigger())) return setSending(false);
      const submission = submissionOf(form.getValues(), shopId);
      const send = () => submitSafely(`license ${shopId}`, () => submitLicense(submission), isTaken);
      const isLost = () => !navigation.isFocused();
      try {
        const isSent = await untilDone(
          () => withLoading('提交中', send, { mask: true, screen: ownScreen() }),
          '证照没有提交，是否重试？',
          isLost,
        );
        if (isSent) Toast.success({ message: '提交成功', duration: 3000 });
        else Toast({ type: 'text', message: earlierTaken });
        // Reached for either result, since a submission that was taken earlier answers the alerts
        // too. A failure skips both steps, so the editing goes on.
        setSubmittedAt(Date.now());
        stopEditing();
      } catch (error) {
        passLoginEnd(error);
        Toast.fail({ message: errorText(error) || '提交失败', duration: 3000 });
      }
      setSending(false);
      // The reload brings a dataUpdatedAt later than submittedAt, which makes the data current
      // again.
      invalidateQueries(queryKey);
      invalidateQueries(licenseAlertsKey(shopId));
    },
    500,
    // Who leaves right after the press has submitted all the same.
    { ...lastOfBurst, runsAtEnd: true },
  );

  const actions = {
    更新资质证照: async () => {
      await startEditing(alerts.map(({ alarmType }) => alarmType));
      showMissing(tabFormValidateMap[tab]);
    },
    下一步: goOn,
    提交: async () => {
      // Errors may turn up only here, since the button counts those already found. The whole form
      // is checked, but refuse marks just the open tab.
      if (!(await form.trigger())) return refuse();
      // Set before the debounced call, whose 500 ms would otherwise pass without the form knowing
      // that a submission is on its way.
      setSending(true);
      submit();
    },
  };

  if (isLoading) return <Loading className="flex-1 justify-center bg-white" />;
  // Only when nothing has been loaded at all: a failed reload keeps the earlier data, and so the
  // form.
  if (!data) return <LoadFailure reason="证照加载失败" isLoading={isFetching} onReload={refetch} />;
  const mayEdit = isCurrent && alerts.length > 0;
  const hasErrors = Object.keys(form.formState.errors).length > 0;
  // An audit hides the button whatever else holds. Otherwise, with editing off and no alerts,
  // buttonOf gives undefined and the footer is left out.
  const button = isAuditing ? undefined : buttonOf(editing, mayEdit, hasErrors);
  return (
    <FormContext value={context}>
      <View className="flex-1 bg-white">
        <AlertBanner
          alerts={isCurrent ? alerts : []}
          status={status}
          onEnd={() => invalidateQueries(queryKey)}
        />
        <LibraryTabs activeKey={String(tab)} onChange={(key) => setTab(Number(key))} divider>
          {tabList.map(({ key, label, Content }) => (
            <LibraryTabs.TabPane key={String(key)} tab={label} lazyRender>
              <Content />
            </LibraryTabs.TabPane>
          ))}
        </LibraryTabs>
        {button && (
          <Permission permission="me$idcard$edit">
            <ScreenFooter>
              <SubmitButton className="flex-1" title={button} onPress={actions[button]} />
            </ScreenFooter>
          </Permission>
        )}
      </View>
    </FormContext>
  );
}

/** The certificates of the shop, and how to renew them. */
function Certificates() {
  const navigation = useNavigation();
  // May be undefined at first; the state below then stays undefined, and its default follows the
  // store until showCurrent fixes a shop.
  const current = useAuth((state) => state.currentShopInfo);
  // What is being written for one shop stays when another becomes the current one.
  const [shop = current, setShop] = useState(current);
  const showCurrent = useCallback(() => setShop(current), [current]);
  useLayoutEffect(() => {
    if (shop) navigation.setOptions({ title: title(shop) });
  }, [navigation, shop]);
  if (!shop) return <Empty text="暂无数据" />;
  // What was typed for one shop is never sent for another.
  return <ShopCertificates key={shop.shopId} shopId={shop.shopId} showCurrent={showCurrent} />;
}

export const LicenseScreen = WrapAuthorization(Certificates, 'me$idcard', true);
