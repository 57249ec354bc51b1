import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Selector } from '@/ui/components/selector/Selector';
import type { SelectorOptions } from '@/ui/components/selector/SelectorInstance';
import { Text } from '@/ui/components/text/Text';
import type { TreeSelection, TreeValue } from '@/ui/components/tree/treeOption';
import type { Demo } from '..';

const streets = [
  '人民路',
  '中山路',
  '解放路',
  '建设路',
  '和平路',
  '长江路',
  '黄河路',
  '文化路',
  '新华路',
  '学院路',
];
const shops = Array.from({ length: 3000 }, (_, number) => ({
  label: `${60000 + number} ${streets[number % 10]}${Math.floor(number / 10) + 1}号店`,
  value: 60000 + number,
}));
const people = ['张三', '李四', '王五', '赵六'].map((label, value) => ({ label, value }));
const reasons = [
  { label: '设备', value: 'device', children: ['故障', '缺少'].map((label) => ({ label, value: label })) },
  { label: '天气', value: 'weather' },
];

const cases: Record<string, SelectorOptions> = {
  单选: { title: '选择原因', options: reasons, defaultExpandAll: true },
  '单选，可取消': { title: '选择人员', options: people, cancellable: true },
  多选: { title: '选择人员', options: people, multiple: true },
  '搜索，单选': { title: '请选择门店', options: shops, search: true, placeholder: '请输入门店编号或者名称' },
  '搜索，多选': { title: '抄送人名称', options: shops, search: true, multiple: true },
  没有数据: { title: '选择人员', options: [] },
};

function Choices() {
  const [chosen, setChosen] = useState<Record<string, TreeSelection>>({});
  const [person, setPerson] = useState<TreeValue | null | undefined>(2);
  return (
    <View className="gap-3 p-4">
      {Object.entries(cases).map(([name, options]) => (
        <Button
          key={name}
          variant="outline"
          onPress={() =>
            Selector({ ...options, value: chosen[name] }).then(
              (value) => setChosen({ ...chosen, [name]: value }),
              () => undefined,
            )
          }
        >
          <Text>
            {name}：{String(chosen[name] ?? '无')}
          </Text>
        </Button>
      ))}
      <View className="h-6 flex-row">
        <Selector.Text title="选择人员" options={people} value={person} onChange={setPerson} />
      </View>
    </View>
  );
}

export const demo: Demo = { title: '选择弹窗 Selector', draw: () => <Choices /> };
