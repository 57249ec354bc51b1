/*
 * Shows inputs, checkboxes, an accordion and a composed card in one scrolling form. State is kept
 * for just two things, a checkbox and a count of presses, and both are written out as text so that
 * a change can be seen.
 */
import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import {
  Accordion,
  AccordionContent,
  AccordionItem,
  AccordionTrigger,
} from '@/ui/components/accordion/Accordion';
import {
  CardContent,
  CardDescription,
  CardFooter,
  CardHeader,
  CardTitle,
  VortaCard,
} from '@/ui/components/card/VortaCard';
import { VortaCheckbox } from '@/ui/components/checkbox/VortaCheckbox';
import { SearchInput } from '@/ui/components/input/SearchInput';
import { VortaInput } from '@/ui/components/input/VortaInput';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * A component of its own because it uses hooks, which draw could not call safely as a plain
 * function.
 */
function Form() {
  const [checked, setChecked] = useState(true);
  // Counts presses on the search field that acts as a button, standing in for opening a search
  // page.
  const [presses, setPresses] = useState(0);
  // The second search field takes no pointer events, so a press on it reaches the Pressable around
  // it and raises the count. The checkbox with a fixed false and an empty handler stays unchecked
  // however often it is pressed. Of the accordion's items, "a" starts open, and the type multiple
  // lets "b" open without closing it.
  return (
    <ScrollView className="bg-muted" contentContainerClassName="gap-3 p-4">
      <VortaInput placeholder="请输入姓名" maxLength={10} />
      <VortaInput placeholder="红色提示" placeholderClassName="text-danger" className="text-success" />
      <VortaInput value="不可编辑" editable={false} />
      <SearchInput placeholder="请输入设备名称" />
      <Pressable onPress={() => setPresses(presses + 1)}>
        <SearchInput
          placeholder="点击进入搜索"
          editable={false}
          pointerEvents="none"
          className="opacity-100"
        />
      </Pressable>
      <Text>打开搜索 {presses} 次</Text>
      <View className="flex-row items-center gap-3">
        <VortaCheckbox checked={checked} onCheckedChange={setChecked} />
        <VortaCheckbox checked={false} onCheckedChange={() => undefined} />
        <VortaCheckbox checked disabled onCheckedChange={() => undefined} />
        <Text>{checked ? '已选' : '未选'}</Text>
      </View>
      <Accordion type="multiple" defaultValue={['a']}>
        <AccordionItem value="a">
          <AccordionTrigger rightSlot={<Text className="text-sm">3 项</Text>}>
            <Text>后厨</Text>
          </AccordionTrigger>
          <AccordionContent>
            <Text>冷藏柜、油烟机、洗碗机</Text>
          </AccordionContent>
        </AccordionItem>
        <AccordionItem value="b">
          <AccordionTrigger>
            <Text>前厅</Text>
          </AccordionTrigger>
          <AccordionContent>
            <Text>空调</Text>
          </AccordionContent>
        </AccordionItem>
      </Accordion>
      <VortaCard>
        <CardHeader>
          <CardTitle>服务单</CardTitle>
          <CardDescription>今天 14:00 上门</CardDescription>
        </CardHeader>
        <CardContent>
          <Text>油烟机异响</Text>
        </CardContent>
        <CardFooter>
          <Text className="text-primary">查看详情</Text>
        </CardFooter>
      </VortaCard>
    </ScrollView>
  );
}

/**
 * Returns an element and not a call of Form, so React gives the form its own state.
 */
export const demo: Demo = { title: '表单与内容 Input, Accordion, Card, Checkbox', draw: () => <Form /> };
