/*
 * Shows rectification issues as a paged list under a search bar and, where the caller asks for
 * them, two checkboxes. The search filters, the picked days and the flag are state of IssueList;
 * they go into both the query key and the body that toIssueQuery builds, so changing one of them
 * asks for another list. The url decides which service path answers. Cards hand their study
 * presses to one popup shared by the whole list.
 */
import { useCallback, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { http } from '@/shell/http/HTTPClient';
import { kindsOf } from '@/shell/roles/roleKinds';
import { useAuth } from '@/shell/stores/useAuth';
import { monthUntilNow } from '@/task/daySpan';
import type { RectificationListItem } from '@/task/issues/rectification';
import { Search, type SearchOption } from '@/task/search/Search';
import { useSearchOptions } from '@/task/search/useSearchOptions';
import { centreListKey } from '@/task/taskApi/taskCenterApi';
import { useListDays } from '@/task/useListDays';
import { useTaskPages } from '@/task/useTaskPages';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { wholeDays } from '../../wholeDays';
import { Rectification as RectificationCard } from '../card/Rectification';
import { type IssueFilters, type IssueFlag, statusGroup, subTypeGroup, toIssueQuery } from './issueQuery';
import { StudySituationPopup } from './StudySituationPopup';
import { useStudySituation } from './useStudySituation';

interface RectificationListProps {
  /** Where the pages come from. */
  url?: string;
  /** Lists issues of this kind alone. */
  taskSubType?: string;
  /** The status that is listed at first. */
  taskStatus?: string;
  /** Lets the user see only what concerns them. */
  isShowTypeSelected?: boolean;
}

/**
 * The values double as names of request fields: toIssueQuery sends the chosen one as true, for
 * example `onlyMeSubmitted: true`.
 */
const flags: { label: string; value: IssueFlag }[] = [
  { label: '看抄送给我的', value: 'onlyLookCopyMe' },
  { label: '看我提交的', value: 'onlyMeSubmitted' },
];

const keyOf = ({ id }: RectificationListItem) => id;

interface IssueListProps extends RectificationListProps {
  /** The shop that is listed at first; all without one. */
  shopId?: string;
}

function IssueList({
  url = '/jx-api/shop/issueTaskCenter',
  taskSubType,
  taskStatus,
  isShowTypeSelected,
  shopId,
}: IssueListProps) {
  const { days, standard, chosen, choose } = useListDays(centreListKey, () => wholeDays(monthUntilNow()));
  const [flag, setFlag] = useState<IssueFlag>();
  // The status is only a starting value that the user can change in the panel, whereas a given
  // `taskSubType` is also passed to toIssueQuery below and wins there.
  const search = useSearchOptions<IssueFilters>({
    defaultParams: { shopIds: shopId, custom: { taskStatus, taskSubType } },
  });
  // Until a range is picked the list goes on to the present minute.
  const span = chosen ?? null;
  // The key holds `span`, null until a range is picked, rather than the computed dates: those move
  // with the clock and would give a new key again and again.
  const query = useTaskPages<RectificationListItem>({
    queryKey: [centreListKey, { ...search.params, span, taskSubType }, flag, url],
    load: (body) => http.post(url, body),
    filters: () => toIssueQuery(search.params, span, { taskSubType, flag }),
  });
  const study = useStudySituation();

  // With a fixed kind the kind filter is left out, since choosing there would have no effect: a
  // prop of VIDEO beats a chosen NORMAL.
  const panel: SearchOption = {
    type: 'Button',
    dataIndex: 'custom',
    divider: true,
    itemOptions: taskSubType ? [statusGroup] : [statusGroup, subTypeGroup],
  };
  const renderIssue = useCallback(
    (issue: RectificationListItem) => <RectificationCard {...issue} onShowStudy={study.show} />,
    [study.show],
  );
  // `time` travels apart from the other filters: it is merged in for the search bar and split off
  // again on a change. The key of PagedList mounts a fresh list for each set of filters.
  return (
    <View className="flex-1 bg-page">
      <Search
        options={[...search.options, panel]}
        value={{ ...search.params, time: days }}
        timeInitialValue={standard}
        onSearchParamsChange={({ time, ...others }) => {
          choose(time as DateRange);
          search.onChange(others);
        }}
      />
      {isShowTypeSelected && (
        <Checkbox.Group
          className="bg-white px-4 py-2"
          direction="horizontal"
          options={flags}
          value={flag}
          onChange={(value) => setFlag(value as IssueFlag | undefined)}
        />
      )}
      <PagedList
        key={JSON.stringify([search.params, span, flag])}
        query={query}
        keyOf={keyOf}
        renderRow={renderIssue}
        failure="整改任务加载失败"
        loadingText=""
        endText="没有更多数据了"
      />
      <StudySituationPopup {...study.popup} />
    </View>
  );
}

/** The task service's rectifications, with filters that begin anew when the user acts for another shop. */
export function Rectification(props: RectificationListProps) {
  // For users other than shop staff this stays undefined, so the list is not remounted when the
  // shop changes, and no shop is preselected.
  const shopId = useAuth(({ currentRole, currentShopInfo }) =>
    kindsOf(currentRole).isShopStaff ? currentShopInfo?.shopId : undefined,
  );
  // A new key drops the flag and filters held by the old IssueList.
  return <IssueList key={shopId} {...props} shopId={shopId} />;
}
