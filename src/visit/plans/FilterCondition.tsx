/*
 * Draws one row for each filter, with the name now chosen for it in the store behind
 * `useInspectPlan`. It changes no filter itself: a press passes the row's type to the caller and
 * then closes the panel. Since the names come from the store, the rows follow a choice made
 * elsewhere.
 */
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import type { PlanFilterType } from '../routes';
import { useInspectPlan } from './useInspectPlan';

interface FilterConditionProps {
  /** Without resetting anything. */
  closePanel: () => void;
  forwardFilterPage: (type: PlanFilterType) => void;
}

/** By what the lists of plans are filtered; each row leads to its choice. */
export function FilterCondition({ closePanel, forwardFilterPage }: FilterConditionProps) {
  const { taskName, inspectName, worksheetName } = useInspectPlan();
  // The type serves as React key and as the argument of `forwardFilterPage`, so it must be unique.
  // An empty name counts as not chosen and gives way to the grey "请选择".
  const rows: [type: PlanFilterType, label: string, value: string][] = [
    ['task', '任务', taskName],
    ['inspector', '创建人', inspectName],
    ['worksheet', '检查表', worksheetName],
  ];
  return (
    <View>
      {rows.map(([type, label, value]) => (
        <Pressable
          key={type}
          role="button"
          className="min-h-14 flex-row items-center gap-2 border-b border-track px-4 py-3 active:bg-accent"
          onPress={() => {
            forwardFilterPage(type);
            closePanel();
          }}
        >
          <Text>{label}</Text>
          <Text className={cn('flex-1 text-right', value ? 'text-black' : 'text-placeholder')}>
            {value || '请选择'}
          </Text>
          <Icon name="chevron-small-right" />
        </Pressable>
      ))}
    </View>
  );
}
