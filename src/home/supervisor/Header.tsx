/*
 * Shows the unread count and the announcements at the top of the supervisor home. `Header` fetches
 * the announcements for the current shop, refetches them on focus and passes them to one of two
 * presentations, depending on the gray flag. The unread line and the ticker both lead to the
 * message centre through `useOpenCentre`. Opening a single announcement goes through
 * `useOpenNotice`, which is given a callback that updates the unread count.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { CountPill } from '@/components/CountPill';
import { passLoginEnd } from '@/http/errors';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { knownConfig } from '@/shell/loaders/knownConfig';
import { useGray } from '@/shell/stores/useGray';
import { useShopId } from '@/shell/stores/useShopId';
import { useAbilityReport } from '@/shell/useAbilityReport';
import { timeText } from '@/task/clock';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Icon } from '@/ui/components/icon/Icon';
import { Notification } from '@/ui/components/notification/Notification';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { type HomeNotice, useNotice } from '../api/announcements';
import { useUpdateUnreadMsgCount } from '../messages/messageApi';
import { useOpenNotice } from '../messages/useOpenNotice';
import { useUnreadCount } from '../shared/useUnreadCount';

const Pointer = () => <Icon name="arrowRight" className="size-3 fill-note" />;

/** Opens the message centre, with the messages of the task service for those who work with it. */
function useOpenCentre() {
  // The handler waits for the configuration before it navigates, so the gray flag it passes on is
  // read after that wait. A failed request goes to `passLoginEnd`; if that does not throw, the
  // centre opens all the same.
  const navigation = useNavigation();
  const reportAbility = useAbilityReport();
  const { run } = useRunOnce();
  return () =>
    run(async () => {
      // Without an answer there are still the announcements to read.
      await knownConfig().catch(passLoginEnd);
      // The wait may outlast the user's stay here. Without this check a late answer would open the
      // centre on top of whatever screen they have moved to.
      if (!navigation.isFocused()) return;
      // `getState` gives the flag as it is at this moment; a value captured during render could be
      // older than the configuration just awaited.
      navigation.navigate('Notice', { isGrayUser: useGray.getState().isGrayUser });
      reportAbility('消息中心');
    });
}

/** How much is unread, and the way to it. */
function Unread({ isGrayUser }: { isGrayUser: boolean }) {
  const openCentre = useOpenCentre();
  const count = useUnreadCount(isGrayUser);
  // Used by both branches below. With unread messages it is plain text beside a separate button;
  // without any it becomes the content of the button itself.
  const newest = (
    <>
      <AppIcon name="notification" className="size-5 fill-primary" />
      <Text className="font-semibold">最新消息</Text>
    </>
  );
  // A count of 5 reads "还有 5 条未读消息" with the number in a pill. A count of 0, or none yet, takes
  // the other branch, so the way to the centre is there in either case.
  return (
    <View className="min-h-11 flex-row items-center justify-between">
      {count ? (
        <>
          <View className="flex-row items-center gap-1.5">{newest}</View>
          <Pressable
            role="button"
            className="min-h-11 flex-row items-center gap-1 active:opacity-60"
            onPress={openCentre}
          >
            <Text className="text-sm text-label">还有</Text>
            <CountPill>{count}</CountPill>
            <Text className="text-sm text-label">条未读消息</Text>
            <Pointer />
          </Pressable>
        </>
      ) : (
        <Pressable
          role="button"
          className="min-h-11 flex-row items-center gap-1.5 active:opacity-60"
          onPress={openCentre}
        >
          {newest}
          <Pointer />
        </Pressable>
      )}
    </View>
  );
}

/**
 * Shared by both presentations, which lets `Header` swap one for the other without changing what
 * it passes.
 */
interface NoticesProps {
  /** None before they have come. */
  notices?: HomeNotice[];
}

/** The announcements in full. */
function NoticeRows({ notices }: NoticesProps) {
  const reportAbility = useAbilityReport();
  const { updatedMsgCount } = useUpdateUnreadMsgCount();
  // The count callback is passed directly here, without the second, delayed call that the ticker
  // makes.
  const openNotice = useOpenNotice(updatedMsgCount);
  return (
    <View className="min-h-11 rounded-xl bg-white px-3">
      {notices?.map((notice) => (
        <Pressable
          key={notice.id}
          role="button"
          className="min-h-11 flex-row items-center justify-between active:opacity-60"
          onPress={() => {
            openNotice(notice);
            reportAbility('公告');
          }}
        >
          <Text className="w-2/3 text-sm" numberOfLines={1}>
            {notice.title}
          </Text>
          <Text className="text-xs text-hint">{timeText(notice.startTime, 'YYYY-MM-DD')}</Text>
        </Pressable>
      ))}
    </View>
  );
}

/** The announcements by their titles, one after the other. */
function NoticeTicker({ notices }: NoticesProps) {
  const openCentre = useOpenCentre();
  const reportAbility = useAbilityReport();
  // Width of the title area in layout units. It is undefined until the first layout, then follows
  // each layout change and goes to `Notification` as `textWidth`.
  const [room, setRoom] = useState<number>();
  const { updatedMsgCount } = useUpdateUnreadMsgCount();
  const openNotice = useOpenNotice(() => {
    updatedMsgCount();
    // The service may count the announcement as unread for a moment.
    setTimeout(updatedMsgCount, 300);
  });
  // The whole strip opens the centre, while a title opens its own announcement. A Pressable is by
  // default one accessible element that swallows its children, so it has to step back for the
  // titles to be reachable by a screen reader.
  return (
    <Pressable
      // Each title is a button of its own.
      accessible={false}
      className="min-h-11 flex-row items-center justify-between gap-2 rounded-xl bg-white px-3 active:opacity-60"
      onPress={openCentre}
    >
      <View
        className="flex-1 overflow-hidden"
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      >
        <Notification
          isOnlyShowText
          textWidth={room}
          data={notices?.map((notice) => ({ ...notice, title: notice.title ?? '' })) ?? []}
          onPress={(notice) => {
            // `notice` is the copy made for `data`, the announcement with all its members and a
            // missing title replaced by an empty one.
            openNotice(notice);
            reportAbility('公告');
          }}
        />
      </View>
      <View className="rounded-full bg-azure-wash px-2.5 py-1">
        <Text className="text-xs text-primary">查看详情</Text>
      </View>
    </Pressable>
  );
}

/** What is new for the user. */
export function Header() {
  const isGrayUser = useGray((state) => state.isGrayUser);
  const shopId = useShopId();
  const notices = useNotice({ params: { shopId } });
  useRefetchOnFocus(notices);
  // The choice is between component types, so a change of the flag unmounts one and mounts the
  // other; state such as the ticker's measured width starts afresh. Either accepts `notices.data`
  // while it is still undefined and then shows no announcements.
  const Notices = isGrayUser ? NoticeRows : NoticeTicker;
  return (
    <View>
      <Unread isGrayUser={isGrayUser} />
      <Notices notices={notices.data} />
    </View>
  );
}
