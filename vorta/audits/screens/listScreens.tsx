import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ImageBackground } from 'react-native';
import { Loading } from '@/ui/components/loading/Loading';
import { VortaTabBar } from '@/ui/components/tabBar/VortaTabBar';
import { PageHeader } from '../../components/PageHeader';
import { usePageHeaderHeight } from '../../components/usePageHeaderHeight';
import { useAuth } from '../../login/useAuth';
import type { RepairParams } from '../../navigation/params';
import { useQuitApp } from '../../navigation/useQuitApp';
import { AuditList } from '../AuditList';
import { useAuditOrderList } from '../auditApi';
import { AuditStatus, BillType, TabsName, tabs } from '../auditVocabulary';

const background = require('@/assets/images/vorta-audit-bg.png');

/** The bills that wait for the shop, and those it has handled. */
export function AuditListScreen() {
  const navigation = useNavigation<NavigationProp<RepairParams>>();
  const { headerHeight } = usePageHeaderHeight();
  const { quiteApp } = useQuitApp();
  const [index, setIndex] = useState(0);
  const query = useAuditOrderList({ tab: index === 0 ? 1 : 2, pageSize: 10 });
  return (
    <ImageBackground source={background} className="flex-1 bg-panel" style={{ paddingTop: headerHeight }}>
      <PageHeader title="门店售后报修" onBackPress={quiteApp} />
      <VortaTabBar tabs={tabs} index={index} onTabChange={setIndex} tabClassName="flex-1">
        {tabs.map((tabName) => (
          <AuditList
            key={tabName}
            query={query}
            tabName={tabName}
            emptyTitle="审核数据为空"
            endText="没有更多审核数据了"
            onPress={(record) => navigation.navigate('audit-detail', { ...record, tabName })}
          />
        ))}
      </VortaTabBar>
    </ImageBackground>
  );
}

/** The bills that the shop has passed. */
export function TaskOrderScreen() {
  const navigation = useNavigation<NavigationProp<RepairParams>>();
  const { headerHeight } = usePageHeaderHeight();
  const shopId = useAuth((state) => state.shopId);
  const query = useAuditOrderList({
    pageSize: 10,
    shopId,
    status: [AuditStatus.AUDIT_PASS],
    queryAllType: true,
  });
  if (query.isFetching && !query.isFetchingNextPage) return <Loading className="flex-1 justify-center" />;
  return (
    <ImageBackground source={background} className="flex-1 bg-panel" style={{ paddingTop: headerHeight }}>
      <PageHeader title="任务单据" />
      <AuditList
        query={query}
        tabName={TabsName.AUDITED}
        showStore={false}
        emptyTitle="任务单据为空"
        endText="没有更多数据了"
        onPress={(record) => {
          const { billType, shopOrderId } = record;
          if (billType === BillType.RECEIPT && shopOrderId) {
            navigation.navigate('acceptance', { id: shopOrderId });
          } else navigation.navigate('audit-detail', { ...record, tabName: TabsName.AUDITED });
        }}
      />
    </ImageBackground>
  );
}
