/*
 * Builds the folding card that tells who signed in at the shop, as rows for RenderInfo. signRow
 * makes each sign-in row from a flag and a process, and a photo found in the process makes the row
 * pressable. A daily task shows times alone, while the other types show names with times. Reports
 * add the way out: a row of its own for a daily task, a SignOut block under the staff's row
 * otherwise.
 */
import { Pressable, View } from 'react-native';
import { previewImage } from '@/ui/components/preview/previews';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { type InfoRow, RenderInfo } from '../card/RenderInfo';
import { FoldingCard } from '../examination/FoldingCard';
import { formatTime, processOf, processPicture, readRemark } from '../processes';
import type { DisinfectionProcess, DisinfectionTask } from '../types';

const timeOf = ({ createTime }: DisinfectionProcess) => formatTime(createTime);
const nameAndTime = ({ operatorName = '', createTime }: DisinfectionProcess) =>
  `${operatorName} ${formatTime(createTime)}`;

interface SignRowOptions {
  label: string;
  isSigned?: boolean;
  process?: DisinfectionProcess;
  /** What stands there until then. */
  absence: string;
  text: (process: DisinfectionProcess) => string;
  /** Names the photo, which a press previews. */
  photo?: string;
  onPreview: (url: string) => void;
  /** Says so when they came late. */
  tellsDelay?: boolean;
}

const signRow = ({
  label,
  isSigned,
  process,
  absence,
  text,
  photo = '签到照片',
  onPreview,
  tellsDelay,
}: SignRowOptions): InfoRow => {
  // The flag decides, not the process: without it the row shows the absence text in red, even if a
  // process was passed.
  if (!isSigned) return { label, value: absence, valueColor: '#EA0000' };
  // Without a photo the row keeps its label and text but gets neither press nor extra content. The
  // late mark sits in that extra content, so it shows only beside a photo.
  const url = processPicture(process);
  return {
    label,
    value: process && text(process),
    ...(url && {
      onPress: () => onPreview(url),
      extraContent: (
        <View className="flex-row gap-2">
          {tellsDelay && readRemark(process)?.isOverdue === true && (
            <Text className="text-sm text-required">逾期到店</Text>
          )}
          <Text className="text-sm text-azure">{photo}</Text>
        </View>
      ),
    }),
  };
};

interface SignOutProps extends Pick<SignRowOptions, 'onPreview'> {
  process: DisinfectionProcess;
}

/** The staff's way out of the shop, under their way in. */
const SignOut = ({ process, onPreview }: SignOutProps) => {
  // Without a photo the name and time still show, but the press is disabled.
  const url = processPicture(process);
  return (
    <Pressable
      role="link"
      disabled={!url}
      className="mt-1 active:opacity-60"
      onPress={() => url && onPreview(url)}
    >
      <Text className="text-sm text-label">{nameAndTime(process)}</Text>
      {url && <Text className="text-sm text-azure">签离照片</Text>}
    </Pressable>
  );
};

interface SignInInfoProps {
  task: DisinfectionTask;
  /** A report tells of the way out too. */
  isReport?: boolean;
}

/** Who has signed in at the shop, and when. */
export const SignInInfo = ({ task, isReport = false }: SignInInfoProps) => {
  const { disinfectionType, disinfectionSignProcessList } = task;
  const { run } = useRunOnce();
  const onPreview = (url: string) => run(() => previewImage({ url }));
  const staff = {
    onPreview,
    isSigned: task.disinfectionUserSign,
    process: processOf('DISINFECTION_SIGN', disinfectionSignProcessList),
  };
  // Looked for in reports only, and a sign-out without images is passed over. A report whose
  // sign-outs all lack photos is therefore shown as not signed out.
  const signOut = isReport
    ? disinfectionSignProcessList?.find(
        ({ operateAction, resourceImages }) =>
          operateAction === 'DISINFECTION_SIGN_OUT' && !!resourceImages?.length,
      )
    : undefined;
  // Shared by the manager's and the staff's rows of the types that are not daily. The late mark is
  // left to the task's own screen; a report omits it.
  const named = { absence: '暂未打卡', text: nameAndTime, tellsDelay: !isReport };
  // An EXIGENCY task has no project manager row, and a daily one gets the sign-out row only in a
  // report. A row that does not apply stands in the list as false. In the daily rows the label,
  // absence and text come after the staff spread, which holds only what both layouts share.
  const rows =
    disinfectionType === 'DAILY'
      ? [
          signRow({ ...staff, label: '签到', absence: '暂未签到', text: timeOf }),
          isReport &&
            signRow({
              label: '签离',
              isSigned: !!signOut,
              process: signOut,
              absence: '暂未签离',
              text: timeOf,
              photo: '签离照片',
              onPreview,
            }),
        ]
      : [
          disinfectionType !== 'EXIGENCY' &&
            signRow({
              ...named,
              onPreview,
              label: '项目经理',
              isSigned: task.managerUserSign,
              process: processOf('MANAGER_SIGN', task.pmSignProcessList),
            }),
          {
            ...signRow({ ...named, ...staff, label: '消杀人员' }),
            signOutInfo: signOut && <SignOut process={signOut} onPreview={onPreview} />,
          },
        ];
  return (
    <FoldingCard isFolding={isReport || task.taskStatus === 'RUNNING'} title="到店打卡信息">
      <RenderInfo options={rows} />
    </FoldingCard>
  );
};
