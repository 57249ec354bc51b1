import { Pressable, View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

interface ArchiveRowProps {
  title: string;
  note?: string;
  onPress: () => void;
}

/** A row of the food-safety archive that leads to one of its documents. */
export const ArchiveRow = ({ title, note, onPress }: ArchiveRowProps) => (
  <Pressable
    role="button"
    className="mx-3 mb-3 min-h-16 flex-row items-center gap-3 rounded-lg bg-white px-4 py-3 active:opacity-60"
    onPress={onPress}
  >
    <View className="size-9 items-center justify-center rounded-lg bg-azure-wash">
      <Icon name="report-center" className="size-5 fill-primary" />
    </View>
    <View className="flex-1 gap-1">
      <Text className="font-medium">{title}</Text>
      {note && <Text className="text-xs text-muted-foreground">{note}</Text>}
    </View>
    <Icon name="arrowRight" className="size-3.5 fill-muted-foreground" />
  </Pressable>
);
