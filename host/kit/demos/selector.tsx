/*
 * Opens the selector in several configurations and remembers the answer to each. Examples is given
 * the cases and an opener; the opener passes the remembered value in, stores the new one and
 * reports it through tell. Beside this, an inline Selector.Text keeps its own separate person.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Selector } from '@/ui/components/selector/Selector';
import type { SelectorOptions } from '@/ui/components/selector/SelectorInstance';
import type { TreeSelection, TreeValue } from '@/ui/components/tree/treeOption';
import type { Demo } from '..';
import { Examples } from '../Examples';
import { shopLabel } from '../shopLabel';

const shops = Array.from({ length: 3000 }, (_, id) => ({ label: shopLabel(id), value: id }));
/**
 * The array index becomes the value, so 张三 is 0 and 赵六 is 3.
 */
const people = ['张三', '李四', '王五', '赵六'].map((label, value) => ({ label, value }));
const reasons = [
  { label: '设备', value: 'device', children: ['故障', '缺少'].map((label) => ({ label, value: label })) },
  { label: '天气', value: 'weather' },
];

/**
 * The option objects also serve as keys of the chosen map. They are built once at module level,
 * because objects recreated on each render would miss their stored answers.
 */
const cases: Record<string, SelectorOptions> = {
  单选: { title: '选择原因', options: reasons, defaultExpandAll: true },
  '单选，可取消': { title: '选择人员', options: people, cancellable: true },
  多选: { title: '选择人员', options: people, multiple: true },
  '搜索，单选': { title: '请选择门店', options: shops, search: true, placeholder: '请输入门店编号或者名称' },
  '搜索，多选': { title: '抄送人名称', options: shops, search: true, multiple: true },
  没有数据: { title: '选择人员', options: [] },
};

function Choices() {
  const [chosen, setChosen] = useState(new Map<SelectorOptions, TreeSelection>());
  // Value 2 preselects 王五, the third entry of people.
  const [person, setPerson] = useState<TreeValue | null | undefined>(2);
  return (
    <Examples
      cases={cases}
      open={(options, tell) =>
        Selector({ ...options, value: chosen.get(options) }).then(
          (value) => {
            // A copy is made because React skips an update whose state is the same object. A
            // rejected promise goes to the empty handler instead, which leaves both the map and
            // the last reported answer as they were.
            setChosen(new Map(chosen).set(options, value));
            tell(value);
          },
          () => undefined,
        )
      }
    >
      <View className="h-6 flex-row">
        <Selector.Text title="选择人员" options={people} value={person} onChange={setPerson} />
      </View>
    </Examples>
  );
}

export const demo: Demo = { title: '选择弹窗 Selector', draw: () => <Choices /> };
