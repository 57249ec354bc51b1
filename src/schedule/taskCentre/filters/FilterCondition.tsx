import { useNavigation } from '@react-navigation/native';
import { Pressable } from 'react-native';
import { report } from '@/shell/report';
import { Icon } from '@/ui/components/icon/Icon';
import { CentreFilterBar } from './CentreFilterBar';

interface FilterConditionProps {
  onQuery: () => void;
  /** Whether the list's tab is the chosen one. */
  isShown: boolean;
}

/** The filters of the task centre's self-checks, and the way to earlier ones. */
export function FilterCondition({ onQuery, isShown }: FilterConditionProps) {
  const navigation = useNavigation();
  const openHistory = () => {
    report({ type: 'ability', page: '任务中心', abilityButton: '历史自检任务' });
    navigation.navigate('HistorySelfTask');
  };
  return (
    <CentreFilterBar
      onQuery={onQuery}
      isShown={isShown}
      maskClassName="bg-black/45"
      after={
        <Pressable
          role="button"
          aria-label="历史自检任务"
          hitSlop={6}
          className="size-8 items-center justify-center rounded-md bg-muted active:opacity-60"
          onPress={openHistory}
        >
          <Icon name="history" className="size-5 stroke-muted-foreground" />
        </Pressable>
      }
    />
  );
}
