import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { soundAction, soundList } from '@/http/sound';
import { useFreshLocation } from '@/shell/location/usePositioning';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import type { GalleryParams } from '@/task/gallery/routes';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useQueryTaskImageAndVideo } from '../taskApi/gallery';
import { GalleryContextProvider, GalleryFilesPart, GalleryOperation } from './galleryParts';
import { useTickedFiles } from './useTickedFiles';

type Attached = NonNullable<GalleryParams['situationItemImages']>;

interface GalleryProps extends GalleryParams {
  fromType?: number;
  /** Hands back only what was not chosen before. */
  onlyNew?: boolean;
  /** The opener leaves the screen itself. */
  stays?: boolean;
}

function Gallery({
  taskId = '',
  taskType = '',
  fromType,
  isUpload,
  shopId,
  pickerType,
  situationItemImages,
  callback,
  onlyNew = false,
  stays = false,
}: GalleryProps) {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const location = useFreshLocation();
  const hasTask = taskId !== '';
  const { data, isLoading, refetch } = useQueryTaskImageAndVideo({
    params: { taskId, taskType, fromType },
    enabled: hasTask,
  });

  const attached = useMemo((): Attached => soundList(situationItemImages), [situationItemImages]);
  const [files, setFiles] = useTickedFiles(data, attached);

  const confirm = () => {
    // A second tap would go back once more.
    if (!navigation.isFocused()) return;
    // Without an answer nothing could be chosen, and an empty choice would take away what is attached.
    if (data) {
      const known = new Set(onlyNew ? attached.map(({ id }) => id) : []);
      soundAction(callback)?.(
        files.filter(({ id, checked }) => checked && !known.has(id)),
        files,
      );
    }
    if (!stays || !data) leave();
  };

  return (
    <GalleryContextProvider changeFileChecked={setFiles}>
      {isLoading ? (
        <View className="flex-1 items-center justify-center">
          <LoadingView />
        </View>
      ) : data || !hasTask ? (
        <GalleryFilesPart files={files} isUpload={isUpload} />
      ) : (
        <LoadFailure reason="照片加载失败" onReload={refetch} />
      )}
      <GalleryOperation
        isUpload={isUpload}
        taskId={taskId}
        taskType={taskType}
        fromType={fromType}
        pickerType={pickerType}
        files={data}
        refreshFilesList={refetch}
        onConfirm={confirm}
        shopId={shopId}
        location={location}
      />
    </GalleryContextProvider>
  );
}

/** The route "Gallery": the photos and videos of a disinfection. */
export const GalleryIndex = () => (
  <Gallery {...useScreenParams<'Gallery'>()} taskType="disinfection" pickerType={undefined} stays />
);

/** The route "TaskGallery": those of a shop's task. */
export function TaskGallery() {
  const { pickerType = ['cameraPhoto'], ...params } = useScreenParams<'TaskGallery'>();
  return <Gallery {...params} pickerType={pickerType} />;
}

/** The route "CommonGallery": those of a task of the task service. */
export function CommonGallery() {
  const { pickerType = ['cameraPhoto', 'cropPicker'], ...params } = useScreenParams<'CommonGallery'>();
  return <Gallery {...params} pickerType={pickerType} fromType={1} onlyNew />;
}
