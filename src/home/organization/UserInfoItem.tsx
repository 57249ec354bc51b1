/*
 * Draws a person as a row with a short form of the name in a circle, a mark for a head, the post,
 * and a button that dials. It asks for just four fields of a member, so ManagerList can map its
 * differently named managers onto the same row.
 */
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { dial } from '@/components/dial';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import type { OrganizationMember } from './organizationApi';

type Person = Pick<OrganizationMember, 'name' | 'mobile' | 'postName' | 'isHead'>;

/** Somebody with whom the user works, to be called with a press. */
export const UserInfoItem = memo(function UserInfoItem({ item }: { item: Person }) {
  // The circle holds the last two characters of the name, 雪莲 for 欧阳雪莲. Spreading the string splits
  // it by code points, so a rare character made of two units is not cut in half. Without a name
  // the circle is empty.
  const { name, mobile, postName, isHead } = item;
  return (
    <View className="h-14 flex-row items-center gap-3 px-4">
      <View className="size-10 items-center justify-center rounded-full bg-primary">
        <Text className="text-xs text-white">{[...(name ?? '')].slice(-2).join('')}</Text>
      </View>
      <View className="flex-1">
        <View className="flex-row items-center justify-between gap-2">
          <Text numberOfLines={1} className="shrink font-medium text-black">
            {name}
          </Text>
          {isHead && (
            <Text className="shrink-0 rounded-sm bg-azure-wash px-1.5 text-xs leading-5 text-primary">
              负责人
            </Text>
          )}
        </View>
        <Text numberOfLines={1} className="text-xs text-placeholder">
          {postName}
        </Text>
      </View>
      <Pressable
        role="button"
        aria-label={`拨打${name ?? ''}的电话`}
        hitSlop={4}
        className="size-10 items-center justify-center active:opacity-60"
        onPress={() => {
          // An empty number counts as a missing one.
          if (mobile) dial(mobile);
          else Toast('该用户未填写手机号');
        }}
      >
        <Icon name="telephone" className="size-5 fill-primary" />
      </Pressable>
    </View>
  );
});
