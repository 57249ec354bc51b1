/*
 * Lets the user pick one person from a paged list of cards, each of which unfolds to that person's
 * alarm items. The choice itself belongs to the parent: selectedId comes in, and a tap goes back
 * out through setSelectUserId. The query and the list's key are built from the same params, so
 * changed filters or days start a fresh list. A card keeps nothing but whether it is unfolded.
 */
import dayjs from 'dayjs';
import { memo, useState } from 'react';
import { Pressable, View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { LevelInfo } from '@/diagnosis/components/LevelInfo';
import { type PersonnelDiagnosis, useInfiniteDiagnosticRoleList } from '@/diagnosis/diagnosisApi';
import { personTitle } from '@/diagnosis/personTitle';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';
import {
  Accordion,
  AccordionContent,
  AccordionItem,
  AccordionTrigger,
} from '@/ui/components/accordion/Accordion';
import { Empty } from '@/ui/components/empty/Empty';
import { RadioGroup, RadioGroupItem } from '@/ui/components/radioGroup/RadioGroupItem';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { PermissionType } from '../patrolTransferApi';

interface PersonnelSelectListProps {
  filters: { pageSize: number; userId?: ServiceId };
  permissionType: PermissionType;
  start?: string;
  end?: string;
  filterUserId?: ServiceId;
  isGrayUser?: boolean;
  selectedId?: ServiceId;
  setSelectUserId: (userId: number) => void;
}

/**
 * A missing date becomes today, because dayjs(undefined) is the current moment. Cutting it to the
 * day also keeps the query key equal between renders, which a time of day would change constantly.
 */
const dayOf = (date?: string) => dayjs(date).format('YYYY-MM-DD');

/**
 * A missing list and an empty one both count as no alarms.
 */
const hasAlarms = ({ alarmItems }: PersonnelDiagnosis) => !!alarmItems?.length;

/** People to hand a diagnosis task to, with what their own shops were found to be. */
export function PersonnelSelectList({
  filters,
  permissionType,
  start,
  end,
  filterUserId,
  isGrayUser = false,
  selectedId,
  setSelectUserId,
}: PersonnelSelectListProps) {
  const params = { ...filters, start: dayOf(start), end: dayOf(end), filterUserId, permissionType };
  // isGrayUser stands in the key beside params because the hook gets it separately, and results
  // for the two settings must not share a cache entry. For 30 seconds cached pages count as fresh.
  const query = useInfiniteDiagnosticRoleList({
    queryKey: ['diagnosticRoleList', params, isGrayUser],
    params,
    isGrayer: isGrayUser,
    staleTime: 30_000,
  });
  // Radio values are strings while the parent expects a number, so '17' leaves here as 17. The
  // function goes to the memoized cards, where a new identity on each render would defeat the
  // memo.
  const select = usePersistFn((value: string) => setSelectUserId(Number(value)));
  return (
    <RadioGroup className="flex-1" value={String(selectedId)} onValueChange={select}>
      <PagedList
        key={JSON.stringify(params)}
        query={query}
        keyOf={({ user }) => user?.userId ?? ''}
        isShown={hasAlarms}
        renderRow={(person) => <Candidate person={person} onSelect={select} />}
        failure="人员加载失败"
        empty={<Empty text="暂无数据" />}
        hidesWhileLoading
      />
    </RadioGroup>
  );
}

interface CandidateProps {
  person: PersonnelDiagnosis;
  onSelect: (userId: string) => void;
}

const Candidate = memo(function Candidate({ person: { user, alarmItems }, onSelect }: CandidateProps) {
  // One string serves as both the accordion value and the radio value, so tapping the name and
  // tapping the radio report the same id.
  const id = String(user?.userId);
  // Starting with its own id, the card is unfolded at first. With a single item the array is
  // either [id] or empty, which is why its length tells the state.
  const [open, setOpen] = useState([id]);
  const isOpen = open.length > 0;
  return (
    <View className="mx-3 mb-3 rounded-xl bg-white px-3">
      <Accordion type="multiple" value={open} onValueChange={(next) => setOpen(next ?? [])}>
        <AccordionItem value={id} className="border-b-0">
          <View className="flex-row items-center">
            <Pressable
              accessible={false}
              className="shrink flex-row items-center gap-2 py-4 active:opacity-60"
              onPress={() => onSelect(id)}
            >
              <RadioGroupItem value={id} aria-label={user?.nickname} />
              <Text className="shrink text-lg font-medium">{personTitle(user)}</Text>
            </Pressable>
            <View className="grow">
              <AccordionTrigger
                aria-label={isOpen ? '收起' : '展开'}
                className="justify-end"
                iconClassName={cn(!isOpen && 'fill-primary')}
                rightSlot={
                  <Text className={cn('text-sm', isOpen ? 'text-hint' : 'text-primary')}>
                    {isOpen ? '收起' : '展开'}
                  </Text>
                }
              />
            </View>
          </View>
          <AccordionContent>
            <LevelInfo data={alarmItems} />
          </AccordionContent>
        </AccordionItem>
      </Accordion>
    </View>
  );
});
