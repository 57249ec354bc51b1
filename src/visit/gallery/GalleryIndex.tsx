/*
 * Lets the user tick a patrol's files and posts the selection to a web page. `chosen` starts with
 * the files that came with the route and is the one record of the selection; the service's list is
 * merged with it by id for display. A tick changes `chosen`, and confirming sends it as JSON
 * before the screen is left. A chosen file that the service does not list is therefore still sent.
 */
import { useNavigation } from '@react-navigation/native';
import { useMemo, useState } from 'react';
import { LoadFailure } from '@/components/LoadFailure';
import { soundList } from '@/http/sound';
import { disposeResult } from '@/shell/bridge/types';
import { webviewRefPlugin } from '@/shell/bridge/WebViewPlugin';
import { useFreshLocation } from '@/shell/location/usePositioning';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import type { CheckedHandler } from '@/task/gallery/FileWithSelection';
import { GalleryContextProvider, GalleryFilesPart, GalleryOperation } from '@/task/gallery/galleryParts';
import { mostFiles } from '@/task/issues/useFeedbackMedia';
import { useQueryTaskImageAndVideo } from '@/task/taskApi/gallery';
import { Loading } from '@/ui/components/loading/Loading';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';

/** The route "SupervisorGallery": a web page lets the user choose from a patrol's photos and videos, or add some. */
export function GalleryIndex() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const location = useFreshLocation();
  const {
    taskId = '',
    shopId,
    itemId,
    situationItemImages,
    isUpload,
  } = useScreenParams<'SupervisorGallery'>();
  // Read from the route once, when the screen mounts; from then on ticks alone change it.
  const [chosen, setChosen] = useState<NonNullable<typeof situationItemImages>>(() =>
    soundList(situationItemImages),
  );
  const { data, isLoading, isFetching, isError, refetch } = useQueryTaskImageAndVideo({
    params: { taskId, taskType: 'PATROL' },
    enabled: taskId !== '',
  });
  // The mark is put on copies, which leaves the query's cached files untouched. Stays undefined
  // until a list has arrived.
  const files = useMemo(() => {
    const ids = new Set(chosen.map(({ id }) => id));
    return data?.map((file) => (ids.has(file.id) ? { ...file, checked: true } : file));
  }, [data, chosen]);

  // `checked` is taken off, as it belongs to the display and would otherwise be posted with the
  // file. Additions go to the end, so the page gets files in the order of choosing. A file over
  // the limit changes nothing and stays unticked.
  const change: CheckedHandler = (fileId, isChecked, { checked: _, ...file }) => {
    if (!isChecked) setChosen(chosen.filter(({ id }) => id !== fileId));
    else if (chosen.length < mostFiles) setChosen([...chosen, file]);
    else showToast({ title: `最多只能上传${mostFiles}张图片`, icon: 'error' });
  };

  const confirm = () => {
    // A second tap would go back once more.
    if (!navigation.isFocused()) return;
    const result = disposeResult(true, { type: 'gallery', itemId, files: chosen });
    webviewRefPlugin.getWebViewRef().current?.postMessage(JSON.stringify(result));
    leave();
  };

  // The failure notice needs an empty cache: when a later fetch fails, the earlier list stays. The
  // operations sit outside this choice, so confirming also works without a list.
  return (
    <GalleryContextProvider changeFileChecked={() => {}}>
      {isLoading ? (
        <Loading className="flex-1 justify-center" />
      ) : isError && !data ? (
        <LoadFailure reason="照片加载失败" isLoading={isFetching} onReload={refetch} />
      ) : (
        <GalleryFilesPart files={files} isUpload={isUpload} onCheckedChange={change} />
      )}
      <GalleryOperation
        isUpload={isUpload}
        taskId={taskId}
        // The service files new photos under another spelling than it lists them by.
        taskType="patrol"
        files={data}
        refreshFilesList={refetch}
        onConfirm={confirm}
        shopId={shopId}
        location={location}
        checkSolidColor
      />
    </GalleryContextProvider>
  );
}
