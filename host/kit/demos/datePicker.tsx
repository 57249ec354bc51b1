/*
 * Opens date pickers and filter drawers and shows what their promises yield. Each example is
 * itself a function that opens something, so Examples needs just to call it.
 */
import { showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { showFilerModal } from '@/ui/components/filterDrawer/showFilerModal';
import { Text } from '@/ui/components/text/Text';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import type { Demo } from '..';
import { Examples } from '../Examples';

const children = (
  <TypeSelected
    title="整改状态"
    menuItems={[
      { name: '待整改', value: '0' },
      { name: '已整改', value: '1' },
    ]}
  />
);

/**
 * Functions, not promises, so nothing opens before a press.
 */
const cases: Record<string, () => Promise<unknown>> = {
  日期: () => showDatePicker({}),
  // The fixed start is the last day of a February, from which the browser test turns to longer
  // months.
  日期和时间: () =>
    showDatePicker({ title: '请选择时间', mode: 'dateminute', date: '2026-02-28T09:30:00+08:00' }),
  // Both limits are taken at the press; 6e8 milliseconds is just under seven days.
  有界限: () =>
    showDatePicker({
      title: '选择到店日期',
      mode: 'datetime',
      minDate: new Date(),
      maxDate: new Date(Date.now() + 6e8),
    }),
  筛选抽屉: () => showFilerModal({ children }),
  自定底部: () =>
    showFilerModal({
      children,
      title: '自定底部',
      customizeFooter: <Text className="px-3">共 12 条</Text>,
    }),
};

export const demo: Demo = {
  title: '日期和筛选 showDatePicker, showFilerModal',
  draw: () => <Examples cases={cases} open={(open, tell) => open().then(tell)} />,
};
