/*
 * Offers the choice of a worksheet and of positive reports, and keeps neither itself: both are
 * read from the filter store. The worksheet is chosen on a page of its own, so its row just leads
 * there, while the menu for positive reports writes its choice to the store. Either way the panel
 * is told to close.
 */
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import { useDisinfectionFilter } from '../stores/useDisinfectionFilter';

export interface DisinfectionFilterProps {
  title?: string;
  closePanel: () => void;
  /** Opens the choice of a worksheet. */
  forwardFilterPage: (type: 'worksheet') => void;
  /**
   * False hides the row alone; a choice already in the store stays as it is.
   */
  isShowPositive?: boolean;
  /** Told a moment after the menu for positive reports was left. */
  onClose?: () => void;
}

/**
 * 'ALL' exists for the menu alone; the store has undefined in its place.
 */
const positives = [
  { name: '全部', value: 'ALL' },
  { name: '是', value: '1' },
  { name: '否', value: '0' },
];

/** The rows of the panel that filters disinfection reports. Menus and pages open in the panel's place. */
export function DisinfectionFilter({
  title,
  closePanel,
  forwardFilterPage,
  isShowPositive = true,
  onClose,
}: DisinfectionFilterProps) {
  // Turns the store's undefined back into 'ALL', so that the menu has an entry to mark.
  const { worksheetName, reportPositive = 'ALL', setReportPositive } = useDisinfectionFilter();
  return (
    <View className="pb-4">
      {title && <Text className="py-4 text-center text-base font-semibold">{title}</Text>}
      <Pressable
        role="button"
        className="min-h-13 flex-row items-center gap-3 px-4 active:opacity-60"
        onPress={() => {
          // The page is asked for before the panel closes.
          forwardFilterPage('worksheet');
          closePanel();
        }}
      >
        <Text>检查表</Text>
        <Text className={cn('flex-1 text-right', !worksheetName && 'text-ash')} numberOfLines={1}>
          {worksheetName || '请选择'}
        </Text>
        <Icon name="arrowRight" className="size-3 fill-label" />
      </Pressable>
      {isShowPositive && (
        <View className="min-h-13 flex-row items-center justify-between px-4">
          <Text>阳性报告</Text>
          <TypeSelected
            title="全部"
            menuItems={positives}
            initValue={reportPositive}
            onBeforeOpen={closePanel}
            onChange={(value) => {
              // Narrows the menu's value to the two the store takes: '1' and '0' pass, and 'ALL'
              // becomes undefined, which lifts the filter.
              setReportPositive(value === '1' || value === '0' ? value : undefined);
              // Runs 350 ms after the choice is stored, so `onClose` finds the new value there.
              setTimeout(() => onClose?.(), 350);
            }}
          />
        </View>
      )}
    </View>
  );
}
