/*
 * Shows single checkboxes, checkbox groups and two radio groups. The checkboxes are given starting
 * values and no handlers, whereas the radio groups take their value from state held here and
 * change only when that state does.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { RadioGroup, RadioGroupItem } from '@/ui/components/radioGroup/RadioGroupItem';
import { Text } from '@/ui/components/text/Text';
import { toggleValue } from '@/ui/toggleValue';
import type { Demo } from '..';

/**
 * Label and value are the same text, so the default values further down must repeat a label
 * exactly to match an option.
 */
const reasons = ['图片模糊', '照片非本人', '其他'].map((label) => ({ label, value: label }));
const filters = ['看抄送给我的', '看我提交的', '未填项', '未点评项', '仅显示不合格项'];
const companies = ['洁净消杀公司', '安心环境公司', '绿源消杀公司'];

/**
 * Draws the same companies twice: once with one choice, once with several.
 */
function Radios() {
  const [one, setOne] = useState(companies[0]);
  // Starts with the second and third company, the two that the single choice above does not start
  // with.
  const [several, setSeveral] = useState<string[]>(companies.slice(1));
  // In checkbox mode the group hands over the one name that was pressed, not a new list, so the
  // list is worked out here from the current one.
  const toggle = (name: string) => setSeveral(toggleValue(several, name));
  // The caller passes in whether the row is chosen, and the row uses it for the colours of the
  // box; the tick is given in either case.
  const row = (name: string, chosen: boolean) => (
    <View key={name} className="flex-row items-center gap-2">
      <RadioGroupItem
        value={name}
        className={chosen ? 'border-primary bg-primary' : undefined}
        icon={<AppIcon name="check" className="size-3 stroke-white stroke-[3]" />}
      />
      <Text>{name}</Text>
    </View>
  );
  return (
    <>
      <RadioGroup value={one} onValueChange={setOne}>
        {companies.map((name) => (
          <View key={name} className="flex-row items-center gap-2">
            <RadioGroupItem value={name} />
            <Text>{name}</Text>
          </View>
        ))}
      </RadioGroup>
      <RadioGroup mode="checkbox" value={several} onValueChange={toggle}>
        {companies.map((name) => row(name, several.includes(name)))}
      </RadioGroup>
    </>
  );
}

export const demo: Demo = {
  title: '选框和单选 Checkbox, RadioGroupItem',
  // Groups with a single choice take one string as their default, those marked multiple take an
  // array. The two filter rows differ in wrap and scrollable alone.
  draw: () => (
    <ScrollView contentContainerClassName="gap-5 p-4">
      <View className="flex-row flex-wrap gap-4">
        <Checkbox label="长期" />
        <Checkbox label="长期" defaultValue />
        <Checkbox label="不可选" disabled />
        <Checkbox label="不可改" disabled defaultValue />
        <Checkbox label="在左边" labelPosition="left" defaultValue />
        <Checkbox defaultValue />
      </View>
      <Checkbox.Group options={reasons} defaultValue="图片模糊" />
      <Checkbox.Group multiple options={reasons} defaultValue={['图片模糊', '其他']} />
      <Checkbox.Group direction="horizontal" options={reasons} defaultValue="照片非本人" deselect={false} />
      <Checkbox.Group
        multiple
        wrap
        direction="horizontal"
        options={filters.map((label) => ({ label, value: label }))}
      />
      <Checkbox.Group
        multiple
        scrollable
        direction="horizontal"
        options={filters.map((label) => ({ label, value: label }))}
      />
      <Radios />
    </ScrollView>
  ),
};
