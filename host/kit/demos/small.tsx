/*
 * Lays out a scrolling gallery of small widgets with sample settings. Most of it is fixed markup
 * inside draw; the switches and the progress bar need state and therefore sit in the Choices
 * component, while the shop names feed both the carousel and the select.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import college from '@/assets/images/college.png';
import { Avatar } from '@/ui/components/avatar/Avatar';
import { Badge } from '@/ui/components/badge/Badge';
import { Button } from '@/ui/components/button/Button';
import { Carousel } from '@/ui/components/carousel/Carousel';
import { Divider } from '@/ui/components/divider/Divider';
import { LinearGradient } from '@/ui/components/linearGradient/LinearGradient';
import { Progress } from '@/ui/components/progress/Progress';
import {
  Select,
  SelectContent,
  SelectGroup,
  SelectItem,
  SelectLabel,
  SelectTrigger,
  SelectValue,
} from '@/ui/components/select/Select';
import { Switch } from '@/ui/components/switch/Switch';
import { Text } from '@/ui/components/text/Text';
import { Textarea } from '@/ui/components/textarea/Textarea';
import type { Demo } from '..';

/**
 * The names double as React keys, select values and labels, so they must stay distinct. 解放路店 is
 * also compared by name further down to disable its select item, so renaming it here requires the
 * same change there.
 */
const shops = ['人民路店', '中山路店', '解放路店'];

/**
 * State kept here makes a press re-render these few widgets and not the whole gallery.
 */
function Choices() {
  // One flag drives two switches. The second shows the opposite and negates what it reports before
  // storing it, so turning either one on turns the other off. The third has no handler and stays
  // checked.
  const [isOn, setOn] = useState(true);
  // The button steps through 30, 65 and 100, then (100 + 35) % 105 gives 30 again. The modulus of
  // 105 lets 100 itself appear and keeps the value from going past it.
  const [value, setValue] = useState(30);
  return (
    <>
      <View className="flex-row gap-4">
        <Switch checked={isOn} onCheckedChange={setOn} />
        <Switch checked={!isOn} checkedColor="#3DB86D" onCheckedChange={(next) => setOn(!next)} />
        <Switch checked disabled />
      </View>
      <Progress value={value} />
      <Button size="sm" onPress={() => setValue((value + 35) % 105)}>
        <Text>前进</Text>
      </Button>
    </>
  );
}

export const demo: Demo = {
  title: '小部件 Avatar, Badge, Divider, LinearGradient, Progress, Select, Switch, Textarea',
  // The samples are picked for their edges: an avatar with an image and one with just a fallback,
  // badges with a small count, a large one, a dot and zero. The gradient's start and end share x =
  // 0, so its line runs vertically.
  draw: () => (
    <ScrollView contentContainerClassName="gap-4 p-4">
      <View className="flex-row items-center gap-6">
        <Avatar alt="头像">
          <Avatar.Image source={college} />
          <Avatar.Fallback>
            <Text>王</Text>
          </Avatar.Fallback>
        </Avatar>
        <Avatar alt="头像" className="size-14">
          <Avatar.Fallback>
            <Text>李</Text>
          </Avatar.Fallback>
        </Avatar>
        <Badge count={5}>
          <Text>消息</Text>
        </Badge>
        <Badge count={120}>
          <Text>任务</Text>
        </Badge>
        <Badge dot>
          <Text>公告</Text>
        </Badge>
        <Badge count={0}>
          <Text>无</Text>
        </Badge>
      </View>
      <Divider />
      <Divider>到底了</Divider>
      <LinearGradient
        className="h-16 items-center justify-center rounded-lg"
        colors={['#7990FF', '#0928BB']}
        start={{ x: 0, y: 0 }}
        end={{ x: 0, y: 1 }}
      >
        <Text className="text-white">渐变</Text>
      </LinearGradient>
      <Carousel width={358} height={60} selectedIndex={1}>
        {shops.map((shop) => (
          <View key={shop} className="flex-1 items-center justify-center bg-muted">
            <Text>{shop}</Text>
          </View>
        ))}
      </Carousel>
      <Choices />
      <Textarea placeholder="请输入原因" />
      <Textarea value="不可编辑" editable={false} />
      <Select>
        <SelectTrigger className="w-40">
          <SelectValue placeholder="请选择" />
        </SelectTrigger>
        <SelectContent className="w-40">
          <SelectGroup>
            <SelectLabel>门店</SelectLabel>
            {shops.map((shop) => (
              <SelectItem key={shop} value={shop} label={shop} disabled={shop === '解放路店'} />
            ))}
          </SelectGroup>
        </SelectContent>
      </Select>
    </ScrollView>
  ),
};
