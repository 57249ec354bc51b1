import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { StaffStudyStatusCN } from './issueTables';

/** How far somebody of the shop's staff is with what an issue asks them to learn. */
export interface StudySituationEntry {
  nickname?: string;
  studyProjectName?: string;
  status?: string;
}

export const StaffStudy = ({ nickname, studyProjectName, status }: StudySituationEntry) => (
  <View className="min-h-11 flex-row items-center gap-2 border-b border-rule py-2">
    <Text className="w-20 text-sm">{nickname}</Text>
    <Text className="flex-1 text-sm text-caption">{studyProjectName}</Text>
    <Text className="text-right text-sm text-success">{StaffStudyStatusCN[status ?? '']}</Text>
  </View>
);
