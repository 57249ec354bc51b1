/*
 * Lists the shop's bills in two screens, one with tabs for waiting and handled bills, the other
 * with passed bills alone. Both feed `useAuditOrderList` into `AuditList` and open a pressed
 * record through `useOpenBill`, which picks the screen by the bill's type. The tab name travels
 * with the record, because the detail screen offers its buttons by it.
 */
import { useState } from 'react';
import { Loading } from '@/ui/components/loading/Loading';
import { VortaTabBar } from '@/ui/components/tabBar/VortaTabBar';
import { HeadlessScreen } from '../../components/HeadlessScreen';
import { useAuth } from '../../login/useAuth';
import { useRepairNavigation } from '../../navigation/useRepairNavigation';
import { AuditList } from '../AuditList';
import { useAuditOrderList } from '../auditApi';
import { AuditStatus, BillType, TabsName, tabs } from '../auditVocabulary';
import type { AuditRecord } from '../types';

/**
 * Metro resolves the image when it bundles, so the path has to be a literal.
 */
const background = require('@/assets/images/vorta-audit-bg.png');

/** Opens a bill, which may be decided when it comes from those that wait; a receipt is where repairs are accepted. */
const useOpenBill = () => {
  const navigation = useRepairNavigation();
  return (bill: AuditRecord, tabName: string) => {
    const { billType, shopOrderId } = bill;
    // The acceptance screen goes by the order, not the bill: a receipt with id 5 and `shopOrderId`
    // 9 opens it with id 9. A receipt without an order falls through to the detail screen.
    if (billType === BillType.RECEIPT && shopOrderId) navigation.navigate('acceptance', { id: shopOrderId });
    else navigation.navigate('audit-detail', { ...bill, tabName });
  };
};

/** The bills that wait for the shop, and those it has handled. */
export function AuditListScreen() {
  const open = useOpenBill();
  const [index, setIndex] = useState(0);
  // Index 0 asks for tab 1 and index 1 for tab 2, so this must keep to the order of `tabs`. The
  // filter is part of the query key, which gives each tab pages of its own in the cache.
  const query = useAuditOrderList({ tab: index === 0 ? 1 : 2, pageSize: 10 });
  return (
    <HeadlessScreen title="门店售后报修" quits background={background}>
      <VortaTabBar
        tabs={tabs}
        index={index}
        onTabChange={setIndex}
        tabBarHeaderClassName="flex-1"
        tabClassName="flex-1"
      >
        {tabs.map((tabName) => (
          <AuditList
            key={tabName}
            query={query}
            tabName={tabName}
            emptyTitle="审核数据为空"
            endText="没有更多审核数据了"
            onPress={(record) => open(record, tabName)}
          />
        ))}
      </VortaTabBar>
    </HeadlessScreen>
  );
}

/** The bills that the shop has passed. */
export function TaskOrderScreen() {
  const open = useOpenBill();
  const shopId = useAuth((state) => state.shopId);
  const query = useAuditOrderList({
    pageSize: 10,
    shopId,
    status: [AuditStatus.AUDIT_PASS],
    queryAllType: true,
  });
  // The next page is left out, as the spinner would otherwise replace the list and lose the user's
  // place in it.
  if (query.isFetching && !query.isFetchingNextPage) return <Loading className="flex-1 justify-center" />;
  return (
    <HeadlessScreen title="任务单据" background={background}>
      <AuditList
        query={query}
        tabName={TabsName.AUDITED}
        showStore={false}
        isRefreshing={query.isFetching}
        emptyTitle="任务单据为空"
        endText="没有更多数据了"
        onPress={(record) => open(record, TabsName.AUDITED)}
      />
    </HeadlessScreen>
  );
}
