/*
 * Turns the sign entries of a task into rows: who came and went, when, and with which photo. A
 * daily task gets one row for the way in and one for the way out, with times alone. Other tasks
 * get rows with names and times, where the way out hangs under the staff's way in and the project
 * manager has a row unless it is an emergency. `signRow` decides between the entry and the notice
 * that it is absent.
 */
import { Pressable } from 'react-native';
import { previewImage } from '@/ui/components/preview/previews';
import { Text } from '@/ui/components/text/Text';
import { type InfoRow, RenderInfo } from '../card/RenderInfo';
import { formatTime, pictureOf, processOf } from '../processes';
import type { DisinfectionProcess, DisinfectionTask } from '../types';

/**
 * Colour of the notice in a row that has not been signed.
 */
const missing = '#EA0000';

/** A line that previews the photo of a sign-in or sign-out, where there is one. */
const withPhoto = (title: string, url?: string): Partial<InfoRow> =>
  url
    ? {
        extraContent: <Text className="text-sm text-azure">{title}</Text>,
        // The press is added together with the title, so a row without a photo gets neither.
        onPress: () => previewImage({ url }),
      }
    : {};

const nameAndTime = ({ operatorName = '', createTime }: DisinfectionProcess) =>
  `${operatorName} ${formatTime(createTime)}`;

/**
 * `isSigned` decides alone whether `absence` is shown. A row that is signed but has no `process`
 * keeps its label and an undefined value, without the notice.
 */
interface SignRowOptions {
  label: string;
  isSigned?: boolean;
  process?: DisinfectionProcess;
  /** What stands there until then. */
  absence: string;
  /**
   * Called just for a signed row that has an entry.
   */
  text: (process: DisinfectionProcess) => string;
  photo: string;
}

const signRow = ({ label, isSigned, process, absence, text, photo }: SignRowOptions): InfoRow =>
  isSigned
    ? { label, value: process && text(process), ...withPhoto(photo, pictureOf(process)) }
    : { label, value: absence, valueColor: missing };

/** The staff's way out of the shop, under their way in. */
const SignOut = ({ process }: { process: DisinfectionProcess }) => {
  const url = pictureOf(process);
  return (
    <Pressable
      role="link"
      disabled={!url}
      className="mt-1 active:opacity-60"
      onPress={() => url && previewImage({ url })}
    >
      <Text className="text-sm text-label">{nameAndTime(process)}</Text>
      {url && <Text className="text-sm text-azure">签离照片</Text>}
    </Pressable>
  );
};

/** When and by whom a task was signed in and out, with the photos. */
export const SignFacts = ({ task }: { task: DisinfectionTask }) => {
  const { disinfectionType, disinfectionUserSign, managerUserSign } = task;
  const { disinfectionSignProcessList, pmSignProcessList } = task;
  // The first sign-in of the list counts; later ones are passed over.
  const signIn = processOf('DISINFECTION_SIGN', disinfectionSignProcessList);
  // `processOf` would take the first sign-out whatever it holds. Here one without images is
  // skipped, so a daily task that has no other still reads "暂未签离".
  const signOut = disinfectionSignProcessList?.find(
    ({ operateAction, resourceImages }) =>
      operateAction === 'DISINFECTION_SIGN_OUT' && !!resourceImages?.length,
  );
  const time = ({ createTime }: DisinfectionProcess) => formatTime(createTime);
  // Shared by both layouts, which add their own label, notice and text. The flag comes from the
  // task, whereas the daily sign-out counts as signed when its entry is found.
  const arrival = { isSigned: disinfectionUserSign, process: signIn, photo: '签到照片' };
  if (disinfectionType === 'DAILY') {
    return (
      <RenderInfo
        options={[
          signRow({ ...arrival, label: '签到：', absence: '暂未签到', text: time }),
          signRow({
            label: '签离：',
            isSigned: !!signOut,
            process: signOut,
            absence: '暂未签离',
            text: time,
            photo: '签离照片',
          }),
        ]}
      />
    );
  }
  // From here on no sign-out means no line at all, not a notice that it is absent.
  const absence = '暂未打卡';
  return (
    <RenderInfo
      options={[
        disinfectionType !== 'EXIGENCY' &&
          signRow({
            label: '项目经理：',
            isSigned: managerUserSign,
            process: processOf('MANAGER_SIGN', pmSignProcessList),
            absence,
            text: nameAndTime,
            photo: '签到照片',
          }),
        {
          ...signRow({ ...arrival, label: '消杀人员：', absence, text: nameAndTime }),
          signOutInfo: signOut && <SignOut process={signOut} />,
        },
      ]}
    />
  );
};
