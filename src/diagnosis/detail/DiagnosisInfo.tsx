import { useMemo, useRef } from 'react';
import { FlatList, RefreshControl } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import type { ServiceId } from '@/task/types';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { Loading } from '@/ui/components/loading/Loading';
import { usePull } from '@/ui/hooks/usePull';
import { useQueryAlarmShopDetail } from '../diagnosisApi';
import { disposeDataSource } from './categoryGroups';
import { DiagnosisItem } from './DiagnosisItem';
import { Popup, type ReadingPopupHandle } from './Popup';

interface DiagnosisInfoProps {
  id: ServiceId;
  isGrayUser: boolean;
}

/** All indicators of a diagnosis by category. */
export function DiagnosisInfo({ id, isGrayUser }: DiagnosisInfoProps) {
  const popup = useRef<ReadingPopupHandle>(null);
  const { data, isLoading, isError, isFetching, isEnabled, refetch } = useQueryAlarmShopDetail({
    queryKey: ['alarmShopDetail', id, isGrayUser],
    params: { id },
    isGrayUser,
    enabled: !!id,
  });
  const groups = useMemo(() => disposeDataSource(data), [data]);
  const pull = usePull(async () => isEnabled && refetch());
  if (isLoading) return <Loading className="flex-1 justify-center" />;
  if (isError && !data)
    return <LoadFailure reason="诊断加载失败" isLoading={isFetching} onReload={refetch} />;
  return (
    <>
      <FlatList
        data={groups}
        keyExtractor={({ diagnosticCategory }) => String(diagnosticCategory)}
        renderItem={({ item }) => <DiagnosisItem item={item} isGrayUser={isGrayUser} popupRef={popup} />}
        contentContainerClassName="grow pt-3"
        refreshControl={<RefreshControl {...pull} />}
        ListEmptyComponent={<LibraryEmpty full />}
        ListFooterComponent={
          isFetching && groups.length > 0 ? (
            <Loading className="justify-center pb-3" textClassName="text-sm text-hint">
              加载中...
            </Loading>
          ) : null
        }
      />
      <Popup ref={popup} />
    </>
  );
}
