/*
 * Draws a tab gallery of outcome screens, an empty list and folding panels. The content is fixed,
 * and the demo keeps no state of its own; which tab or panel is open is left to the components.
 */
import { ScrollView, View } from 'react-native';
import { Collapse } from '@/ui/components/collapse/Collapse';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { Result } from '@/ui/components/result/Result';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * TabPane hangs off LibraryTabs as a property, so it is pulled out once here to give the JSX below
 * a short tag.
 */
const { TabPane } = LibraryTabs;

export const demo: Demo = {
  title: '结果、空列表、标签页、折叠面板 Result, Empty, Tabs, Collapse',
  // The pane keys must differ from one another, as they identify the tabs. The third pane alone
  // sets lazyRender, and its two Collapse panels differ in defaultCollapse and bodyDivider, which
  // lets both variants be compared in one view.
  draw: () => (
    <LibraryTabs divider textActiveClassName="text-base">
      <TabPane key="1" tab="结果">
        <ScrollView>
          <Result status="success" title="提交成功" subtitle="可在报告中心查看" />
          <Result status="warning" title="即将到期" />
          <Result
            status="error"
            title="提交失败"
            extra={<Text className="text-center text-primary">重试</Text>}
          />
          <View className="flex-row justify-around py-4">
            <Result.IconBox />
            <Result.IconEmpty width={70} height={70} />
            <Result.IconError width={70} height={70} />
            <Result.IconWarning width={70} height={70} />
          </View>
        </ScrollView>
      </TabPane>
      <TabPane key="2" tab="空列表(0)">
        <LibraryEmpty full />
      </TabPane>
      <TabPane key="3" tab="折叠面板" lazyRender>
        <ScrollView>
          <Collapse title="营业执照信息" defaultCollapse titleClassName="text-foreground">
            <Text>统一社会信用代码 91310000XXXXXXXXXX</Text>
          </Collapse>
          <Collapse title="食品经营许可证信息" titleClassName="text-foreground" bodyDivider={false}>
            <Text>有效期至 2027-05-31</Text>
          </Collapse>
        </ScrollView>
      </TabPane>
    </LibraryTabs>
  ),
};
