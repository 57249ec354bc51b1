/*
 * Draws groups of cells with differing content, sizes and alignments, all from fixed values and
 * without state. The first group varies what stands on the right: short and long text, a number,
 * an element, a link mark and a button.
 */
import { ScrollView, View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Cell } from '@/ui/components/cell/Cell';
import { CellGroup } from '@/ui/components/cell/CellGroup';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

export const demo: Demo = {
  title: '单元格 Cell, CellGroup',
  // The repair count is the number 0, which a plain truth test in the cell would drop as if no
  // text were given. The last group has neither title nor slot.
  draw: () => (
    <ScrollView className="bg-muted" contentContainerClassName="px-4 pb-4">
      <CellGroup title="设备信息" desc="以门店登记为准">
        <Cell title="设备名称" desc="双门冷藏柜" />
        <Cell title="型号" subTitle="见铭牌" desc="BC-480-2A / 480 升 / 左开门，带温度报警与远程记录" />
        <Cell title="维修次数" desc={0} />
        <Cell title="照片" desc={<View className="size-10 rounded bg-border" />} />
        <Cell title="跳转" desc="查看" isLink />
        <Cell
          title="操作"
          desc="待确认"
          linkSlot={
            <Button size="sm" variant="link">
              <Text>确认</Text>
            </Button>
          }
        />
      </CellGroup>
      <CellGroup titleSlot={<Text className="mt-2">尺寸与对齐</Text>}>
        <Cell size="small" title="small" desc="靠左" descTextAlign="left" />
        <Cell size="base" title="base" desc="居中" descTextAlign="" center />
        <Cell size="large" title="large" desc="靠右" />
      </CellGroup>
      <CellGroup className="mt-0">
        <Cell title="只有一行" />
      </CellGroup>
    </ScrollView>
  ),
};
