/*
 * Puts four filter bars on one page, two at the top and two at the bottom, to try panels from
 * either end. Each bar keeps the result of its own filter button and prints it beneath, while the
 * other titles in it hold their choices themselves or in small components here. One title brings a
 * panel of its own, placed by measuring the menu.
 */
import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useDropdownConfig } from '@/ui/components/dropdown/config';
import { Dropdown } from '@/ui/components/dropdown/Dropdown';
import type { DropdownOption } from '@/ui/components/dropdown/options/dropdownOption';
import type { FilterTypeOption } from '@/ui/components/dropdown/tags/tagChoice';
import { Portal } from '@/ui/components/portal/Portal';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

const tags = (...labels: string[]) => labels.map((label) => ({ label, value: label }));

/**
 * The first item of the status group has no value, so choosing it stands for undefined. The second
 * group allows several and starts with one chosen.
 */
const groups: FilterTypeOption[] = [
  {
    title: '任务状态',
    titleKey: 'status',
    items: [{ label: '全部' }, ...tags('待确认', '已确认', '已逾期')],
  },
  {
    title: '诊断等级',
    titleKey: 'level',
    multiple: true,
    defaultValue: ['红色'],
    items: tags('红色', '橙色', '黄色', '蓝色', '需要总部协助处理的门店'),
  },
];

/**
 * Nine groups of eight items, 72 in all, to fill a panel well beyond the two groups above.
 */
const many: FilterTypeOption[] = Array.from({ length: 9 }, (_, index) => ({
  title: `分组 ${index + 1}`,
  titleKey: `group${index}`,
  items: [{ label: '全部' }, ...tags('甲', '乙', '丙', '丁', '戊', '己', '庚')],
}));

/** A title with a panel of the caller's own. */
function OwnPanel() {
  // The ref comes from the surrounding Dropdown, so this component has to be drawn inside one, as
  // the last bar does.
  const { MenuRef } = useDropdownConfig();
  const [place, setPlace] = useState({ targetHeight: 0, targetPageY: 0 });
  const [visible, setVisible] = useState(false);
  // Measures at each press, since the bar may have moved, and shows the popup only once the place
  // is known. Without a mounted menu nothing opens.
  const open = () =>
    MenuRef?.current?.measure((_x, _y, _width, targetHeight, _pageX, targetPageY) => {
      setPlace({ targetHeight, targetPageY });
      setVisible(true);
    });
  const close = () => setVisible(false);
  return (
    <>
      <Dropdown.Text title="自定面板" active={visible} onPress={open} />
      <Portal>
        <Dropdown.Popup {...place} visible={visible} onPressShade={close} onPressOverlay={close}>
          <Text className="p-4">两行内容</Text>
          <Text className="p-4">两行内容</Text>
        </Dropdown.Popup>
      </Portal>
    </>
  );
}

/**
 * The result replaces the whole record instead of being merged into it. JSON.stringify leaves out
 * keys whose value is undefined, so these do not appear in the printed text.
 */
function Bar({ options, children }: { options: FilterTypeOption[]; children?: ReactNode }) {
  const [data, setData] = useState<Record<string, unknown>>({});
  return (
    <>
      <Dropdown>
        {children}
        <Dropdown.Button
          options={options}
          selectedData={data}
          onValueChange={({ result }) => setData(result)}
        />
      </Dropdown>
      <Text className="p-4 text-sm">{JSON.stringify(data)}</Text>
    </>
  );
}

/**
 * The value 0 is a real choice and the default in Titles, so it must not be treated as empty. A
 * badge is either a number or just true.
 */
const badges: DropdownOption<number>[] = [
  { label: '全部', value: 0 },
  { label: '待处理', value: 1, badge: 12 },
  { label: '新告警，标签很长很长很长很长很长很长很长很长很长', value: 2, badge: true },
];

/**
 * Twelve regions of twenty shops make 240 leaves. The region index in each shop's value keeps it
 * unique: shop 0 of region 1 is r1s0, labelled with the number 210.
 */
const regions: DropdownOption<string>[] = Array.from({ length: 12 }, (_, region) => ({
  label: `第${region + 1}大区`,
  value: `r${region}`,
  children: Array.from({ length: 20 }, (_, shop) => ({
    label: `${region + 1}${shop + 10} 人民路${shop + 1}号店`,
    value: `r${region}s${shop}`,
  })),
}));

function Titles() {
  const [shops, setShops] = useState<string[]>([]);
  return (
    <>
      <Dropdown.Item options={badges} defaultValue={0} cancellable placeholder="告警类型" />
      <Dropdown.Multiple search placeholder="全部门店" options={regions} value={shops} onChange={setShops} />
    </>
  );
}

function Times() {
  // The function form makes the date once, on the first render, and not again on later ones.
  const [day, setDay] = useState(() => new Date());
  return (
    <>
      <Dropdown.Time method="Range" mode="M-D" clearable />
      <Dropdown.Time method="Single" mode="M-D" value={day} onChange={setDay} />
    </>
  );
}

export const demo: Demo = {
  title: '下拉筛选 Dropdown',
  draw: () => (
    <View className="flex-1 justify-between bg-muted py-12">
      <View>
        <Bar options={groups}>
          <Titles />
        </Bar>
        <Bar options={groups}>
          <Times />
          <Dropdown.Item loading options={[]} />
          <Dropdown.Text title="标题很长的门店名称" active />
        </Bar>
      </View>
      <View>
        <Bar options={groups}>
          <Times />
        </Bar>
        <Bar options={many}>
          <Titles />
          <OwnPanel />
        </Bar>
      </View>
    </View>
  ),
};
