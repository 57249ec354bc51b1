/*
 * Shows a paged query of audit records as a list of cards that can be pressed. RecordList receives
 * the query itself, while this component supplies the card for a record and the footer for the
 * state of loading.
 */
import { Pressable } from 'react-native';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { RecordList } from '../components/RecordList';
import { AuditCard } from './AuditCard';
import type { useAuditOrderList } from './auditApi';
import type { AuditRecord } from './types';

interface AuditListProps {
  query: ReturnType<typeof useAuditOrderList>;
  tabName: string;
  showStore?: boolean;
  isRefreshing?: boolean;
  emptyTitle: string;
  endText: string;
  onPress: (record: AuditRecord) => void;
}

export function AuditList({
  query,
  tabName,
  showStore,
  isRefreshing,
  emptyTitle,
  endText,
  onPress,
}: AuditListProps) {
  // The order matters: the spinner shows during a load, even if more pages remain. Once idle, a
  // further page leaves the footer empty, and `endText` appears only when there is none.
  const footer = () => {
    if (query.isFetching) return <Loading size={16} className="justify-center py-3" />;
    return query.hasNextPage ? null : (
      <Text className="py-3 text-center text-xs text-muted-foreground">{endText}</Text>
    );
  };
  return (
    <RecordList
      query={query}
      className="gap-3 p-4"
      renderRecord={(record) => (
        <Pressable role="button" className="active:opacity-80" onPress={() => onPress(record)}>
          <AuditCard data={record} tabName={tabName} showStore={showStore} />
        </Pressable>
      )}
      threshold={0.5}
      isRefreshing={isRefreshing}
      emptyTitle={emptyTitle}
      footer={footer()}
    />
  );
}
