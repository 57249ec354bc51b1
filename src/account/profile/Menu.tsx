import { CommonActions, useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { giveUp } from '@/http/stepError';
import { hotUpdate } from '@/platform/hotUpdate';
import { settings } from '@/platform/settings';
import { appVersion } from '@/platform/settings/ofSystem';
import { deploymentKey } from '@/shell/deploymentKey';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { report } from '@/shell/report';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useAuth } from '@/shell/stores/useAuth';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { faceUserInfoKey, useFaceBodyIsEnable, useFaceUserInfo } from '../face/faceApi';
import { faceStatusTexts } from '../face/faceStatus';
import { useAppUpdate } from '../updates/appUpdateContext';
import { LicenseBadge } from './LicenseBadge';
import { type MenuRow, menuRowsOf } from './menuRows';

interface RowProps {
  name: string;
  /** Stands before the arrow. */
  extra?: ReactNode;
  onPress: () => void;
  onLongPress?: () => void;
}

const Row = ({ name, extra, onPress, onLongPress }: RowProps) => (
  <Pressable
    role="button"
    className="min-h-13 flex-row items-center gap-2 py-2 active:opacity-60"
    onPress={onPress}
    onLongPress={onLongPress}
  >
    <Text>{name}</Text>
    <View className="flex-1 items-end">{extra}</View>
    <AppIcon name="chevron-small-right" className="size-5 fill-placeholder" />
  </Pressable>
);

const Version = () => <Text className="text-sm text-muted-foreground">{appVersion()}</Text>;

/** How the user's own face stands with the service. */
function FaceStatus() {
  const userId = useAuth(({ user }) => user?.shUserId);
  const face = useFaceUserInfo({ queryKey: faceUserInfoKey, params: { userId } });
  useRefetchOnFocus(face);
  const status = face.data?.userFaceStatus && faceStatusTexts[face.data.userFaceStatus];
  return status ? <Text className={`text-right text-sm ${status.className}`}>{status.text}</Text> : null;
}

const extras = { version: <Version />, licenses: <LicenseBadge />, face: <FaceStatus /> };

const tellHotUpdate = async () => {
  const label = await hotUpdate.runningLabel(deploymentKey('main'));
  await showModal({
    title: '热更新',
    content: label ? `已安装版本为${label}` : '暂未安装热更新',
    showCancel: false,
  });
};

/** The ways from the profile to everything that has no tab. */
export function Menu({ onClearCache }: { onClearCache: () => void }) {
  const navigation = useNavigation();
  const role = useAuth(({ currentRole }) => currentRole);
  const { isBrandStaff } = useRoleKinds();
  const hasFaceCheck = useFaceBodyIsEnable({ enabled: false });
  useRefetchOnFocus(hasFaceCheck, isBrandStaff);
  const { checkUpdate } = useAppUpdate();

  const press = ({ name, type, path, params }: MenuRow) => {
    report({ type: 'ability', page: path, abilityButton: name });
    if (type === 'update') checkUpdate({ isToast: true });
    else if (type === 'clear') onClearCache();
    else if (path) navigation.dispatch(CommonActions.navigate(path, params));
  };
  return (
    <View className="rounded-xl bg-white px-4 py-1">
      {menuRowsOf(role, hasFaceCheck.data).map((row) => (
        <Row
          key={row.name}
          name={row.name}
          extra={row.extra && extras[row.extra]}
          onPress={() => press(row)}
          onLongPress={row.type === 'update' ? () => tellHotUpdate().catch(giveUp) : undefined}
        />
      ))}
      <Row
        name="隐私协议"
        onPress={() => navigation.navigate('WebView', { customUrl: settings.APP_PRIVACY_URL })}
      />
    </View>
  );
}
