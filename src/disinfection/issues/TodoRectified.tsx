import { useIsFocused } from '@react-navigation/native';
import { pick } from 'es-toolkit';
import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/PagedList';
import { watchLogin } from '@/shell/loginEnd';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { lastMonth } from '@/task/daySpan';
import { useListDays } from '@/task/useListDays';
import { Empty } from '@/ui/components/empty/Empty';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { disinfectionKeys, type IssuePageType, useQueryIssueList } from '../disinfectionApi';
import { TaskTabEnum } from '../disinfectionEnums';
import { useDisinfectionFilter } from '../stores/useDisinfectionFilter';
import { useRectification } from '../stores/useRectification';
import type { DisinfectionIssue } from '../types';
import { IssueFilterBar } from './IssueFilterBar';
import { IssueFilterSheet } from './IssueFilterSheet';
import { type IssueListFilter, initialIssueFilter } from './issueFilter';
import { TaskTodoRectCardItem } from './TaskTodoRectCardItem';

const keyOf = ({ id }: DisinfectionIssue) => id;

function IssueList({ pageType }: { pageType: IssuePageType }) {
  const [filter, setFilter] = useState(() => initialIssueFilter(pageType));
  const { days, choose } = useListDays(disinfectionKeys.issues, lastMonth);
  const shopIds = useRectification((state) => state.shopIds);
  const sheet = useRef<PopupHandle>(null);
  const change = (next: Partial<IssueListFilter>) => setFilter((now) => ({ ...now, ...next }));
  const chosen = useMemo(
    () => ({ ...filter, ...days, shopIds: shopIds.map(({ shopId }) => shopId) }),
    [filter, days, shopIds],
  );
  const isFocused = useIsFocused();
  const [params, setParams] = useState(chosen);
  // Beneath the other list, whose choices are in the same stores, this one stays as the user has left it.
  if (isFocused && params !== chosen) setParams(chosen);
  const query = useQueryIssueList({ params, enabled: isFocused });
  const renderIssue = useCallback((issue: DisinfectionIssue) => <TaskTodoRectCardItem data={issue} />, []);
  return (
    <View className="flex-1 bg-page">
      <IssueFilterBar
        filter={filter}
        days={days}
        onChooseDays={choose}
        onChange={change}
        onOpenSheet={() => sheet.current?.onOpen()}
      />
      <PagedList
        key={JSON.stringify(params)}
        query={query}
        keyOf={keyOf}
        renderRow={renderIssue}
        failure="整改列表加载失败"
        empty={<Empty text="暂无数据" />}
        // A form names no issue: nobody would notice that another one had moved under the finger.
        hidesWhileLoading
      />
      <IssueFilterSheet sheet={sheet} onChange={change} />
    </View>
  );
}

interface TodoRectifiedProps {
  /** The tab of the company's tasks on screen; absent on a route of its own. */
  activeTabKey?: TaskTabEnum;
}

/** What shops have to put right after disinfections, across reports. It begins afresh whenever it is turned to. */
export function TodoRectified({ activeTabKey }: TodoRectifiedProps) {
  const { type = 'wait' } = useScreenParams<'RectificationFeedBack'>();
  const isAlone = activeTabKey === undefined;
  const isShown = isAlone || activeTabKey === TaskTabEnum.待办整改;
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    if (!isShown) return;
    const rectification = useRectification.getState();
    const inspect = pick(useDisinfectionFilter.getState(), [
      'worksheetIdFromRectification',
      'worksheetNameFromRectification',
    ]);
    const hasLoginEnded = watchLogin();
    rectification.reset();
    rectification.setShopIds();
    useDisinfectionFilter.getState().clearInspectFromRectification();
    setReady(true);
    return () => {
      setReady(false);
      // The company's tasks may lie beneath, with a list that was narrowed by these choices.
      if (!isAlone || hasLoginEnded()) return;
      useRectification.setState(rectification);
      useDisinfectionFilter.setState(inspect);
    };
  }, [isShown, isAlone]);

  return isReady ? <IssueList pageType={type} /> : null;
}
