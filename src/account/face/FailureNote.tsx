import { useNavigation } from '@react-navigation/native';
import { Text } from '@/ui/components/text/Text';

/** Leads a user whose face is not recognised to their record. */
export function FailureNote() {
  const navigation = useNavigation();
  const open = () => navigation.reset({ index: 1, routes: [{ name: 'Main' }, { name: 'FaceManage' }] });
  return (
    <Text className="text-center text-sm text-muted-foreground">
      注：若无法识别，可前往{' '}
      <Text role="link" className="text-sm text-primary" onPress={open}>
        我的&gt;人脸管理
      </Text>{' '}
      中修改人脸信息
    </Text>
  );
}
