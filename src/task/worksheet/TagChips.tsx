import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { taskTagList } from '../vocabulary/selfCheckTables';

type Tag = (typeof taskTagList)[number];

const TagChip = ({ tag: { label, color, bg, border } }: { tag: Tag }) => (
  <View className="rounded border px-1.5 py-0.5" style={{ backgroundColor: bg, borderColor: border }}>
    <Text className="text-xs" style={{ color }}>
      {label}
    </Text>
  </View>
);

/** Says what kind of item it is; codes without a name are left out. */
export const TagChips = ({ codes }: { codes?: readonly string[] }) =>
  codes?.map((code) => {
    const tag = taskTagList.find(({ value }) => value === code);
    return tag && <TagChip key={code} tag={tag} />;
  });
