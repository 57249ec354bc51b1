/*
 * Shows a study as a card with a button to its page, and loads the issue behind it only when the
 * card is pressed. The popup's state also switches the query on, so a list of many studies causes
 * no requests for issues by itself. In the popup, `Issue` lays out the finding and its history,
 * and a press on a thumbnail goes back up to the card, which closes the popup while the viewer is
 * at work.
 */
import { useQuery } from '@tanstack/react-query';
import { memo, useState } from 'react';
import { Image, Pressable, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { isVideo } from '@/components/Uploader/files/mediaTypes';
import { orNull } from '@/http/orNull';
import { StaffStudyStatusCN } from '@/schedule/rectification/issueTables';
import { timeText } from '@/task/clock';
import { IssueFinding } from '@/task/issues/IssueFinding';
import { IssueTags } from '@/task/issues/IssueTags';
import { loadStudyIssue } from '@/task/taskApi/studies';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { Loading } from '@/ui/components/loading/Loading';
import { previewImage, previewVideo } from '@/ui/components/preview/previews';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Play } from '@/ui/icons/player';
import type { IssueFile } from './issues/rectIssue';
import { StudyPopup } from './issues/StudyPopup';
import { type StudyIssueDetail, studyHistoryOf } from './issues/studyIssue';

/** What somebody of the shop's staff has to learn. */
export interface UserStudyDetail {
  /**
   * The study's own id, which the button hands to `onOpen`. The issue is loaded by
   * `patrolIssuesReportId` instead.
   */
  id: ServiceId;
  studyProjectName?: string;
  studyStatus?: string;
  worksheetItemName?: string;
  /** The issue that asks for it. */
  patrolIssuesReportId?: ServiceId;
}

/**
 * A status that is not listed yields undefined, which adds no class, so its text keeps the default
 * colour.
 */
const statusClasses: Record<string, string> = {
  WAITING_COMPLETE: 'text-leaf',
  EXPIRED_WAITING_COMPLETE: 'text-brick',
};

interface ThumbnailsProps {
  files: IssueFile[];
  onPress: (file: IssueFile) => void;
}

/**
 * A tile prefers the snapshot, since the `url` of a video is no picture that `Image` could draw.
 * The press passes on the whole file, so the viewer can still use the real `url`. Files without an
 * id are keyed by their place.
 */
const Thumbnails = ({ files, onPress }: ThumbnailsProps) => (
  <View className="flex-row flex-wrap gap-2">
    {files.map((file, place) => (
      <Pressable
        key={file.id ?? place}
        role="button"
        aria-label={isVideo(file) ? '视频' : '图片'}
        className="size-16 items-center justify-center overflow-hidden rounded bg-panel active:opacity-60"
        onPress={() => onPress(file)}
      >
        <Image className="absolute size-full" source={{ uri: file.snapshotUrl || file.url }} />
        {isVideo(file) && <Play width={80} height={80} />}
      </Pressable>
    ))}
  </View>
);

interface IssueProps extends Pick<ThumbnailsProps, 'onPress'> {
  issue: StudyIssueDetail;
}

function Issue({ issue, onPress }: IssueProps) {
  // The steps arrive ready to draw, each with its actor, action, time, text and files, so the
  // markup below needs no knowledge of the raw issue.
  const history = studyHistoryOf(issue);
  // `IssueFinding` reads the reasons as `nonconformityReasons`, while this issue carries them as
  // `reasons`, hence the copy with the added field. The steps of the history are passed as its
  // children.
  return (
    <View className="gap-2 pt-3">
      <Text className="font-medium">{[issue.shopId, issue.shopName].filter(Boolean).join(' ')}</Text>
      <Text className="text-sm text-caption">
        {issue.worksheetName}/{issue.worksheetCategoryName}
      </Text>
      <IssueTags codes={issue.accentedTermTags} />
      <Text>{issue.worksheetItemName || issue.worksheetName}</Text>
      <IssueFinding issue={{ ...issue, nonconformityReasons: issue.reasons }}>
        {history.length > 0 &&
          history.map(({ actor, action, time, text, files }, place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a step is known by its place.
            <View key={place} className="gap-1 border-t border-rule pt-2">
              <View className="flex-row justify-between gap-2">
                <Text className="flex-1 text-sm">{[actor, action].filter(Boolean).join(' ')}</Text>
                <Text className="text-xs leading-5 text-hint">
                  {timeText(time, 'YYYY-MM-DD HH:mm') || '-'}
                </Text>
              </View>
              {!!text && <Text className="text-sm text-caption">{text}</Text>}
              {files.length > 0 && <Thumbnails files={files} onPress={onPress} />}
            </View>
          ))}
      </IssueFinding>
    </View>
  );
}

interface StudyItemProps {
  data: UserStudyDetail;
  /** The study is the task service's. */
  isGrayUser: boolean;
  /** Its page is being asked for. */
  isOpening: boolean;
  /**
   * Should keep its identity between renders, as a new function would make the memoized card
   * render again.
   */
  onOpen: (id: ServiceId) => void;
}

/** A study with the way to its page, and at a press the issue behind it. */
export const TaskTodoStudyItem = memo(function TaskTodoStudyItem({
  data,
  isGrayUser,
  isOpening,
  onOpen,
}: StudyItemProps) {
  // The empty default makes the status usable as an index into the two tables; without an entry
  // there the label stays blank.
  const { studyProjectName, studyStatus = '', patrolIssuesReportId: issueId } = data;
  const [isOpen, setOpen] = useState(false);
  // The query waits for both an open popup and an issue id. The key contains `isGrayUser`, so
  // equal ids from the two services do not share a cache entry.
  const {
    data: issue,
    isFetching,
    isError,
    refetch,
  } = useQuery({
    queryKey: ['studyList', issueId, isGrayUser],
    queryFn: () => orNull(loadStudyIssue<StudyIssueDetail>(issueId ?? '', isGrayUser)),
    enabled: isOpen && issueId !== undefined,
  });

  const viewing = useRunOnce();
  // The popup makes way for the viewer and returns once the viewer's promise settles. A rejection
  // is swallowed, so the popup comes back after a failure too. While it is closed the query is
  // disabled, but its cached issue stays, so the reopened popup can show it at once.
  const preview = async (file: IssueFile) => {
    const { url = '' } = file;
    setOpen(false);
    try {
      // A video and a picture need different viewers. Both calls are awaited inside the `try`;
      // without the `await`, the popup would reopen immediately and a rejection would escape the
      // `catch`.
      await (isVideo(file) ? previewVideo({ url, watermarkText: '' }) : previewImage({ url }));
    } catch {
      // The viewer has said why it shows nothing.
    }
    setOpen(true);
  };

  // In the popup, the order of the cases matters. An issue that is already there wins, so a
  // refetch in the background does not replace it with the spinner. Fetching comes before the
  // error, so a retry shows the spinner instead of the old failure. What remains is the empty
  // text, which is also what a study without an issue id shows.
  return (
    <Pressable
      // The button inside could not be reached by a screen reader.
      accessible={false}
      className="mx-3 mb-3 gap-2 rounded-xl bg-white p-3 active:opacity-80"
      onPress={() => setOpen(true)}
    >
      <View className="flex-row items-start justify-between gap-2">
        <Text className="flex-1 font-medium">{studyProjectName}</Text>
        <Text className={cn('text-sm leading-6', statusClasses[studyStatus])}>
          {StaffStudyStatusCN[studyStatus]}
        </Text>
      </View>
      <View className="flex-row items-center justify-between gap-3">
        <View className="flex-1 flex-row">
          {!!data.worksheetItemName?.trim() && (
            <Text className="shrink rounded bg-accent px-2 text-xs leading-6 text-caption" numberOfLines={1}>
              {data.worksheetItemName.trim()}
            </Text>
          )}
        </View>
        {/* Takes the presses while it is busy too: they would go to the card. */}
        <Button
          size="sm"
          aria-busy={isOpening}
          className={cn(isOpening && 'opacity-50')}
          onPress={() => onOpen(data.id)}
        >
          <Text className="text-sm">去学习</Text>
        </Button>
      </View>
      <StudyPopup title={studyProjectName} visible={isOpen} onVisibleChange={setOpen}>
        {issue ? (
          <Issue issue={issue} onPress={(file) => viewing.run(() => preview(file))} />
        ) : isFetching ? (
          <Loading className="justify-center py-8" />
        ) : isError ? (
          <LoadFailure reason="学习信息加载失败" onReload={refetch} />
        ) : (
          <Text className="py-8 text-center text-sm text-hint">暂无数据</Text>
        )}
      </StudyPopup>
    </Pressable>
  );
});
