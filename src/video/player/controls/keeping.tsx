import { permissions } from '@/platform/permissions';
import { useAndroidPermission } from '@/shell/hooks/useAndroidPermission';
import useDebounce from '@/ui/hooks/useDebounce';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import * as icons from '@/ui/icons/icons';
import { useTrackerSession } from '../../tracker/useTrackerSession';
import { notify } from '../notify';
import { useEvents } from '../useEvents';
import { TabType, _useVideoStatus as useVideoStatus } from '../useVideoStatus';
import { Control, Icon } from './Control';

/** The controls that keep something of the picture, or answer it. */

const useInk = () => {
  const isPlaying = useVideoStatus((status) => status.isPlaying);
  const isFullScreen = useVideoStatus((status) => status.isFullScreen);
  const [lively, faint] = isFullScreen ? ['#ffffff', '#ffffff80'] : ['#4E5969', '#d8d8d8'];
  return { isPlaying, isFullScreen, color: isPlaying ? lively : faint };
};

/** For what a second tap would undo: one that follows at once belongs to the first. */
const useSwitch = (press: () => unknown) => useDebounce(press, 300, { leading: true, trailing: false });

export function Record() {
  const { openRecord, closeRecord } = useEvents();
  const { startRecord, endRecord } = useTrackerSession();
  const { isPlaying, isFullScreen, color } = useInk();
  const isRecording = useVideoStatus((status) => status.isRecording);

  const press = useSwitch(() => {
    if (isRecording) {
      closeRecord(true);
      endRecord();
    } else {
      openRecord();
      startRecord(useVideoStatus.getState().tab === TabType.LIVE ? Date.now() : undefined);
    }
  });

  return (
    <Control label={isRecording ? '结束录像' : '录像'} disabled={!isPlaying} callback={press}>
      <Icon fullscreen={isFullScreen}>
        {isRecording ? <icons.StopRecord /> : <icons.Video color={color} />}
      </Icon>
    </Control>
  );
}

export function Screenshot() {
  const { capture } = useEvents();
  const { reportScreenshot } = useTrackerSession();
  const { isPlaying, isFullScreen, color } = useInk();
  const press = () => {
    capture();
    reportScreenshot();
  };
  return (
    <Control label="截图" disabled={!isPlaying} callback={press}>
      <Icon fullscreen={isFullScreen}>
        <icons.Screenshot color={color} />
      </Icon>
    </Control>
  );
}

export function Talk() {
  const { openTalk } = useEvents();
  const { showToast } = useAndroidPermission({
    type: 'RECORD_AUDIO',
    title: '权限申请',
    describe: '与门店对讲需要使用麦克风，请允许录音权限',
  });
  const { run } = useRunOnce();
  const { isPlaying, isFullScreen, color } = useInk();
  const isTalking = useVideoStatus((status) => status.isTalking);

  const press = useSwitch(() =>
    run(async () => {
      showToast();
      const isAllowed = await permissions.request({
        android: 'android.permission.RECORD_AUDIO',
        ios: 'ios.permission.MICROPHONE',
      });
      if (!isAllowed) notify('对讲开启失败，权限已被拒绝，请前往APP应用设置中打开此权限');
      // The picture may have gone while the user was being asked.
      else if (useVideoStatus.getState().isPlaying) openTalk();
    }),
  );

  return (
    <Control label={isTalking ? '结束对讲' : '对讲'} disabled={!isPlaying} callback={press}>
      {isTalking ? (
        <icons.Talking />
      ) : (
        <Icon fullscreen={isFullScreen}>
          <icons.Talk color={color} />
        </Icon>
      )}
    </Control>
  );
}

/** Opens what was kept. */
export function Image() {
  const setShowGallery = useVideoStatus((status) => status.setShowGallery);
  return (
    <Control label="图库" className="active:opacity-80" callback={() => setShowGallery(true)}>
      <Icon>
        <icons.Image color="#4E5969" />
      </Icon>
    </Control>
  );
}
