import { type ParamListBase, useFocusEffect, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { delay } from 'es-toolkit';
import { useCallback } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { isInDoubt } from '@/http/errors';
import { stepError } from '@/http/stepError';
import { useInSight } from '@/ui/components/tabs/Sight';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunNewest } from '@/ui/hooks/useRunNewest';
import { MessageItem } from './MessageItem';
import { type MessageRecord, useMessageListPagination, useMessageRead, useMessageTotal } from './messageApi';
import { messageTarget } from './messageTarget';

const keyOf = ({ randomId }: MessageRecord, index: number) => randomId || index;

/** How long the new count of unread messages may keep a message from opening, in milliseconds. */
const longestCount = 3000;

/** The user's own messages, under the number of those not yet read. */
export function Message() {
  // A message may name any route, also one that this version of the app doesn't know.
  const navigation = useNavigation<NativeStackNavigationProp<ParamListBase>>();
  const isInSight = useInSight();
  const messages = useMessageListPagination();
  const { data: unread, refetch: recount } = useMessageTotal();
  const { mutateAsync: markRead } = useMessageRead();
  const { run } = useRunNewest<string>();
  const { refetch } = messages;
  const reload = useCallback(() => Promise.all([recount(), refetch()]), [recount, refetch]);

  useFocusEffect(
    useCallback(() => {
      reload();
    }, [reload]),
  );

  const open = async (messageId: string, { url, params }: MessageRecord, isNewest: () => boolean) => {
    // What leads elsewhere shows it on the way back.
    const showRead = () => {
      if (!url && navigation.isFocused()) reload();
    };
    // The user has been told of a failure, and reads on all the same: the message may be read though the reply
    // was lost. Nothing waits for the answer.
    markRead({ messageId }).then(showRead, (error) => {
      if (isInDoubt(error)) showRead();
    });
    // The call leaves a moment after it was made, and the count has to follow it.
    await delay(0);
    await Promise.race([recount(), delay(longestCount)]);
    if (!url || !isNewest() || !isInSight()) return;
    try {
      const target = messageTarget(url, params);
      navigation.navigate(target.route, target.params);
    } catch (error) {
      throw stepError('消息打开失败: ', error);
    }
  };
  const press = usePersistFn((message: MessageRecord) => {
    const { randomId } = message;
    if (randomId) run(randomId, (isNewest) => open(randomId, message, isNewest));
  });
  const renderMessage = useCallback(
    (message: MessageRecord) => (
      <Pressable role="button" className="mx-3 mb-3 active:opacity-60" onPress={() => press(message)}>
        <MessageItem {...message} />
      </Pressable>
    ),
    [press],
  );
  return (
    <View className="flex-1 bg-page">
      {!!unread && (
        <View className="bg-azure-wash px-4 py-2">
          <Text numberOfLines={1} className="text-sm text-primary">
            {`您有 ${unread} 条未读消息`}
          </Text>
        </View>
      )}
      <PagedList
        query={messages}
        keyOf={keyOf}
        renderRow={renderMessage}
        failure="消息加载失败"
        loadingText="加载中..."
        endText="没有更多数据了"
        onPull={reload}
      />
    </View>
  );
}
