import { useInfiniteQuery } from '@tanstack/react-query';
import { type ComponentType, type ReactElement, useCallback } from 'react';
import { untilFewerThan } from '@/components/listEnds';
import { PagedList } from '@/components/PagedList';
import { http } from '@/shell/http/HTTPClient';
import { useDiagnosisContext } from '../DiagnoseProvider';

interface DiagnosisListProps<Row> {
  /** One of the report's list paths; it also tells which service is asked. */
  url: string;
  method: 'get' | 'post';
  itemComponent: ComponentType<{ item: Row }>;
  keyOf: (row: Row) => string | number;
  children?: ReactElement;
}

/** The service may give fewer rows than asked for and still have more. */
const fewRows = 5;

/** A list of the weekly report, for the filters of its screen. */
export function DiagnosisList<Row>({
  url,
  method,
  itemComponent: Item,
  keyOf,
  children,
}: DiagnosisListProps<Row>) {
  const { params } = useDiagnosisContext();
  const query = useInfiniteQuery({
    queryKey: ['diagnosticRoleList', params, url],
    queryFn: async ({ pageParam }) => {
      const page = { pageNo: pageParam, ...params };
      const rows = method === 'get' ? http.get<Row[]>(url, { params: page }) : http.post<Row[]>(url, page);
      return (await rows) ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(fewRows),
    gcTime: 0,
  });
  const renderRow = useCallback((row: Row) => <Item item={row} />, [Item]);
  return (
    <PagedList
      query={query}
      keyOf={keyOf}
      renderRow={renderRow}
      header={children}
      failure="诊断加载失败"
      endText="没有更多数据了"
    />
  );
}
