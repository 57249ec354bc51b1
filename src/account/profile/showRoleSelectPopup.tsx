import { uniq } from 'es-toolkit';
import { useState } from 'react';
import { Image, Pressable, ScrollView, View } from 'react-native';
import type { RoleInfo } from '@/shell/stores/types';
import { useAuth } from '@/shell/stores/useAuth';
import { cn } from '@/ui/cn';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Button } from '@/ui/components/button/Button';
import { openOverlay } from '@/ui/components/overlay/openOverlay';
import { useShowing } from '@/ui/components/overlay/showOverlay';
import { BottomPopupComponent } from '@/ui/components/popup/BottomPopup';
import { portalLayer } from '@/ui/components/portal/portalLayer';
import { Text } from '@/ui/components/text/Text';
import { Toast } from '@/ui/components/toast/Toast';
import { roleSides } from './roleSides';

interface RoleSelectProps {
  onChosen: (role: RoleInfo) => void;
  /** Told when the popup has slid out without a choice. */
  onClosed: () => void;
}

function RoleSelect({ onChosen, onClosed }: RoleSelectProps) {
  const { visible, end } = useShowing();
  const { currentRole, currentRoleList } = useAuth.getState();
  const [category, setCategory] = useState(currentRole?.roleCategory);
  const [roleId, setRoleId] = useState(currentRole?.roleId);
  const categories = uniq(currentRoleList.flatMap(({ roleCategory }) => roleCategory || []));
  const roles = currentRoleList.filter(({ roleCategory }) => roleCategory && roleCategory === category);

  const choose = (next: string) => {
    if (next === category) return;
    setCategory(next);
    setRoleId(undefined);
  };
  const save = () => {
    const role = roles.find((each) => each.roleId === roleId);
    if (role) onChosen({ roleCategory: category, roleId: role.roleId, roleName: role.roleName });
    else Toast({ type: 'text', message: '请选择角色' });
  };
  const close = () => end();
  return (
    <BottomPopupComponent title="请选择身份" visible={visible} onClose={close} onClosed={onClosed}>
      <View className="gap-4 p-4">
        <View className="flex-row gap-3">
          {categories.map((key) => (
            <Pressable
              key={key}
              role="radio"
              aria-selected={key === category}
              className={cn(
                'flex-1 items-center gap-2 rounded-xl border border-line py-4 active:opacity-60',
                key === category && 'border-primary',
              )}
              onPress={() => choose(key)}
            >
              <Image source={roleSides[key]?.picture} style={{ width: 56, height: 56 }} />
              <Text className="text-sm">{roleSides[key]?.shortLabel}</Text>
              {key === category && (
                <View className="absolute right-2 top-2">
                  <AppIcon name="complete" className="size-4 fill-primary" />
                </View>
              )}
            </Pressable>
          ))}
        </View>
        <Text className="font-medium">请选择角色</Text>
        <ScrollView className="max-h-40 grow-0">
          <View className="flex-row flex-wrap gap-2">
            {roles.map((role) => (
              <Pressable
                key={role.roleId}
                role="radio"
                aria-selected={role.roleId === roleId}
                className={cn(
                  'min-h-10 justify-center rounded-full border border-transparent bg-page px-4 active:opacity-60',
                  role.roleId === roleId && 'border-primary bg-white',
                )}
                onPress={() => setRoleId(role.roleId)}
              >
                <Text className={cn('text-sm', role.roleId === roleId && 'text-primary')}>
                  {role.roleName}
                </Text>
              </Pressable>
            ))}
          </View>
        </ScrollView>
        <Button onPress={save}>
          <Text>保存</Text>
        </Button>
      </View>
    </BottomPopupComponent>
  );
}

/** Lets the user choose one of their roles; null when they turn away. */
export const showRoleSelectPopup = () =>
  openOverlay<RoleInfo | null>(portalLayer, {
    draw: ({ resolve, remove }) => (
      <RoleSelect
        onChosen={(role) => {
          resolve(role);
          remove();
        }}
        onClosed={remove}
      />
    ),
    onDismiss: ({ resolve }) => resolve(null),
  });
