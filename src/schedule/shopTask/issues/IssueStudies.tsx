/*
 * Offers two popups for an issue: who of the staff has learned, and which studies can be opened.
 * Both rest on `useStudyList`, which ties a popup's visibility to a query that runs only on
 * request, and on `Rows`, which turns the query's state into a spinner, a failure, an empty text
 * or the rows. `StudyMark` renders its popup itself, whereas `useStudyProjects` returns the popup
 * for the caller to place.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { StaffStudy, type StudySituationEntry } from '@/schedule/rectification/StaffStudy';
import { loadProjects, loadStudies } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { StudyPopup } from './StudyPopup';
import { useOpenStudy } from './useOpenStudy';

interface StudyProjectRecord {
  id: ServiceId;
  studyProjectName?: string;
}

interface Issue {
  id: ServiceId;
  issueId?: ServiceId;
}

/** A list that loads anew each time that it is opened. */
function useStudyList<Row>(key: string, issue: Issue, load: () => Promise<Row[] | undefined>) {
  const [isOpen, setOpen] = useState(false);
  // With `enabled` false nothing loads on mount, so a screen full of cards sends no requests. The
  // key keeps the two lists and the different issues apart.
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [key, issue.issueId, issue.id],
    // TanStack Query does not accept undefined as a result, so a missing list becomes an empty
    // one.
    queryFn: async () => (await load()) ?? [],
    enabled: false,
  });
  // The popup opens at once and shows the spinner while the request runs. `refetch` reports a
  // failure through `isError` rather than by rejecting, so its promise needs no handling here.
  const open = () => {
    setOpen(true);
    refetch();
  };
  // Rows are withheld during each fetch, even if an earlier result is cached, so the user sees the
  // spinner and not an outdated list.
  return { list: { rows: isFetching ? undefined : (data ?? []), isError, refetch }, isOpen, setOpen, open };
}

const Rows = <Row,>({
  rows,
  isError,
  refetch,
  children,
}: {
  rows?: Row[];
  isError: boolean;
  refetch: () => void;
  children: (row: Row, place: number) => React.ReactNode;
}) => {
  // Missing rows mean that a fetch is running. This comes before the error, so that a retry shows
  // the spinner while the previous failure is still recorded.
  if (!rows) return <Loading className="justify-center py-8" />;
  // Must come before the check for emptiness: after a failed first load the rows are an empty
  // array, and the failure would read as no data.
  if (isError) return <LoadFailure reason="学习信息加载失败" onReload={refetch} />;
  if (!rows.length) return <Text className="py-8 text-center text-sm text-hint">暂无数据</Text>;
  return rows.map(children);
};

interface IssueStudyProps {
  issue: Issue;
  isGrayUser: boolean;
}

/** Tells whether the staff has learned what the issue asks for, and at a press who. */
export function StudyMark({ issue, isGrayUser, isDone }: IssueStudyProps & { isDone: boolean }) {
  // The entries are drawn in the order received and keyed by their place.
  const staff = useStudyList<StudySituationEntry>('studySituationList', issue, () =>
    loadStudies(issue, isGrayUser),
  );
  return (
    <>
      <Pressable role="button" hitSlop={12} className="active:opacity-60" onPress={staff.open}>
        <Text className={isDone ? 'text-sm text-success' : 'text-sm text-brick'}>
          {isDone ? '已学习' : '未学习'}
        </Text>
      </Pressable>
      <StudyPopup title="门店员工学习情况" visible={staff.isOpen} onVisibleChange={staff.setOpen}>
        <Rows {...staff.list}>{(entry, place) => <StaffStudy key={place} {...entry} />}</Rows>
      </StudyPopup>
    </>
  );
}

/** Lets the user choose among the studies of an issue. */
export function useStudyProjects({ issue, isGrayUser }: IssueStudyProps) {
  const projects = useStudyList<StudyProjectRecord>('projectList', issue, () =>
    loadProjects(issue, isGrayUser),
  );
  // `openStudy` gets the closing of the popup as a callback, so it decides when the list
  // disappears.
  const { openStudy } = useOpenStudy(isGrayUser);
  const popup = (
    <StudyPopup title="学习项目" visible={projects.isOpen} onVisibleChange={projects.setOpen}>
      <Rows {...projects.list}>
        {({ id, studyProjectName }) => (
          <View key={id} className="min-h-11 flex-row items-center gap-2 border-b border-rule py-2">
            <Text className="flex-1 text-sm">{studyProjectName}</Text>
            <Pressable
              role="button"
              hitSlop={12}
              className="active:opacity-60"
              onPress={() => openStudy(id, () => projects.setOpen(false))}
            >
              <Text className="text-sm text-primary">去学习 》</Text>
            </Pressable>
          </View>
        )}
      </Rows>
    </StudyPopup>
  );
  // The caller has to render `popup`; calling `openProjects` alone loads the list but shows
  // nothing.
  return { openProjects: projects.open, popup };
}
