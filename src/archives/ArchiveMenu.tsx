import { useNavigation } from '@react-navigation/native';
import { ScrollView } from 'react-native';
import { usePermission } from '@/shell/roles/permissionHooks';
import { shopPermission } from '@/shell/routes/permissions/permissionEnums';
import { ArchiveRow } from './ArchiveRow';

interface ArchiveEntry {
  label: string;
  route: 'DisinfectionReport' | 'FoodSafetyHandbook' | 'FoodSafetyHandbookStrategy';
  /** Needed to open it. */
  permission?: string;
}

const handbook = shopPermission.HomePermissionEnum.食安档案_食安手册;

function ArchiveMenu({ entries }: { entries: ArchiveEntry[] }) {
  const navigation = useNavigation();
  const { checkPermission } = usePermission();
  return (
    <ScrollView className="flex-1 bg-page" contentContainerClassName="pt-3">
      {entries.map(({ label, route, permission }) => (
        <ArchiveRow
          key={route}
          title={label}
          onPress={() => {
            if (!permission || checkPermission(permission, true)) navigation.navigate(route);
          }}
        />
      ))}
    </ScrollView>
  );
}

const entries: ArchiveEntry[] = [
  { label: '消杀报告', route: 'DisinfectionReport' },
  { label: '食安手册', route: 'FoodSafetyHandbook', permission: handbook },
];
const strategyEntries: ArchiveEntry[] = [
  { label: '食安手册', route: 'FoodSafetyHandbookStrategy', permission: handbook },
];

/** The shop's food-safety documents. */
export const FoodSafeArchives = () => <ArchiveMenu entries={entries} />;

/** The same with what the task service holds. */
export const FoodSafeArchivesStrategyIndex = () => <ArchiveMenu entries={strategyEntries} />;
