import { StackActions, useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Text } from '@/ui/components/text/Text';
import type { PersonnelDiagnosis } from '../diagnosisApi';
import { personTitle } from '../personTitle';
import { LevelInfo } from './LevelInfo';

/** One person with the levels of their shops; a count leads to the shops behind it. */
export function PersonnelCard({ item: { user, alarmItems } }: { item: PersonnelDiagnosis }) {
  const navigation = useNavigation();
  const route = useScreenParams<'DiagnoseWeekReport'>();
  return (
    <View className="mx-3 mb-3 rounded-xl bg-white p-3">
      <Text className="mb-2 font-medium">{personTitle(user)}</Text>
      <LevelInfo
        data={alarmItems}
        isGrayUser={route.isGrayUser}
        onItemPress={({ label, key }, { level, ...counted }) => {
          // A second tap comes while the shops are moving in.
          if (!navigation.isFocused()) return;
          const shops = {
            title: label,
            nickname: user?.nickname,
            ids: counted[key] ?? [],
            alarmLevel: level,
          };
          navigation.dispatch(
            StackActions.push('DiagnoseWeekReport', { ...route, isPersonnelGoShop: true, ...shops }),
          );
        }}
      />
    </View>
  );
}
