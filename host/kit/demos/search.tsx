/*
 * Runs the search bar against a query cache filled in advance and a shop tree set from code. Page
 * puts two regions into the store after mounting and supplies the client, while Bar joins the
 * hook's options with the custom ones and prints the current parameters as JSON.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { useEffect } from 'react';
import { View } from 'react-native';
import { useShopTreeStore } from '@/shell/stores/useShopTreeStore';
import { Search, type SearchOption, type SearchValue } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * Ids start at organisation times 10,000: organisation 2 with index 0 gives shopId '20000' and the
 * name 2区人民路1号店. Ranges of neighbouring organisations stay apart as long as count is at most
 * 10,000.
 */
const shopsOf = (organisation: number, count: number) =>
  Array.from({ length: count }, (_, index) => ({
    shopId: String(organisation * 10_000 + index),
    shopName: `${organisation}区人民路${index + 1}号店`,
  }));

/** Answers the bar's questions as the services would. */
const client = new QueryClient({ defaultOptions: { queries: { staleTime: Number.POSITIVE_INFINITY } } });
// React Query finds an entry by its whole key, so these keys must match in shape and value type
// what the reading hook asks for. The null entry joins both groups, 1800 + 1200 = 3000 shops.
client.setQueryData(['groupShop', { fightGroupId: null }], [...shopsOf(1, 1800), ...shopsOf(2, 1200)]);
client.setQueryData(['groupShop', { fightGroupId: 1 }], shopsOf(1, 1800));
client.setQueryData(['groupShop', { fightGroupId: 2 }], shopsOf(2, 1200));

const statuses: SearchOption[] = [
  {
    dataIndex: 'status',
    placeholder: '状态',
    cancellable: true,
    itemOptions: [
      { label: '待审核', value: 'CREATED' },
      { label: '已处理', value: 'APPROVED' },
    ],
  },
];

/**
 * Unlike statuses, this option bypasses the hook and is appended to the options at render, which
 * puts it last in the bar.
 */
const panel: SearchOption = {
  type: 'Button',
  dataIndex: 'custom',
  divider: true,
  itemOptions: [
    { title: '任务类型', titleKey: 'taskSubType', items: [{ label: '到店巡检', value: 'NORMAL' }] },
  ],
};

function Bar() {
  // Both ends of the default time are the moment of the call. The printed JSON below the bar comes
  // from the same params that feed it, so a change shows in both.
  const { options, params, onChange } = useSearchOptions<SearchValue & { groupId?: string }>({
    defaultParams: { time: [new Date(), new Date()] },
    customOptions: statuses,
  });
  return (
    <>
      <Search
        options={[...options, panel]}
        value={params}
        onSearchParamsChange={(value) => onChange(value as typeof params)}
      />
      <Text className="p-4 text-sm">{JSON.stringify(params, undefined, 2)}</Text>
    </>
  );
}

function Page() {
  useEffect(() => {
    useShopTreeStore.getState().updateTree([
      { label: '一区（周敏）', value: '1' },
      { label: '二区', value: '2' },
    ]);
  }, []);
  return (
    <QueryClientProvider client={client}>
      <View className="flex-1 bg-page">
        <Bar />
      </View>
    </QueryClientProvider>
  );
}

export const demo: Demo = { title: '列表筛选 Search（3000 家门店）', draw: () => <Page /> };
