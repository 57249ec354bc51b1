/*
 * Shows upload and preview widgets with sample data and an upload action that sends nothing.
 * `uploadAction` waits, then answers with the picked file's own uri or throws while the switch at
 * the top is off. The first uploader keeps its list in the state of `Uploads`; the one with fixed
 * places and the wrapper are given no list but share the same action, so the switch governs them
 * as well.
 */
import { delay } from 'es-toolkit';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { Upload, Uploader } from '@/components/Uploader';
import type { UploadItem, UploadList, UploadOrigin } from '@/components/Uploader/types';
import type { UploadAction } from '@/components/Uploader/useUploadResume';
import { Switch } from '@/ui/components/switch/Switch';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * The markup must be encoded: a bare `#`, as in the fill `#3DB86D`, would start the fragment of
 * the address and cut the picture short. `name` goes into the markup as it is, so it may hold no
 * `<` or `&`.
 */
const photo = (name: string, color: string) =>
  `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="800" height="600"><rect width="100%" height="100%" fill="${color}"/>
      <text x="50%" y="55%" font-size="120" fill="#fff" text-anchor="middle">${name}</text></svg>`,
  )}`;

/**
 * The first entry also serves `Uploader.PreviewText` below, so a picture has to stay in front.
 */
const stored: UploadOrigin[] = [
  { fileId: 1, filename: '后厨.png', fileUrl: photo('后厨', '#3DB86D'), type: 'image', tag: '示例图片' },
  { fileId: 2, filename: '冷柜.png', fileUrl: photo('冷柜', '#378BFF'), type: 'image' },
  { fileId: 3, filename: '手册.pdf', type: 'pdf' },
  { fileId: 4, filename: '表格.xlsx', type: '.xlsx' },
  { fileId: 5, filename: '坏图.png', fileUrl: '/没有.png', type: 'image' },
];

/**
 * Five items for a `maxCount` of 5. The last two have no `filepath`, and `e` not even a type.
 */
const states: UploadItem[] = [
  { key: 'a', status: 'loading', filepath: photo('甲', '#FF7B29') },
  { key: 'b', status: 'error', filepath: photo('乙', '#FF7B29') },
  { key: 'c', status: 'done', filepath: photo('丙', '#FF7B29'), deletable: false },
  { key: 'd', status: 'done', type: 'application/zip' },
  { key: 'e', status: 'done' },
];

const Title = ({ children }: { children: string }) => <Text className="mt-2 font-medium">{children}</Text>;

function Uploads() {
  const [isOnline, setOnline] = useState(true);
  // An upload that is under way holds the `isOnline` of the draw in which it began, so it reads
  // this ref instead.
  const online = useRef(true);
  const [list, setList] = useState<UploadList>();
  const uploadAction: UploadAction = async ({ file }) => {
    await delay(1500);
    // Asked after the wait: switched off one second after the start, the upload still fails at 1.5
    // seconds.
    if (!online.current) throw new Error('没有网络');
    return { filename: file.name, fileUrl: file.uri };
  };
  return (
    <ScrollView contentContainerClassName="gap-2 p-4">
      <View className="flex-row items-center justify-between">
        <Text>网络{isOnline ? '正常' : '断开'}</Text>
        <Switch
          checked={isOnline}
          onCheckedChange={(next) => {
            online.current = next;
            setOnline(next);
          }}
        />
      </View>
      <Title>{`上传，由表单保存：${list?.filter((item) => item?.status === 'done').length ?? 0} 个已存`}</Title>
      <Uploader
        preview
        list={list}
        onChange={setList}
        uploadAction={uploadAction}
        pickerType={['cropPicker', 'cropCameraPhoto', 'cropCameraVideo', 'documentPicker']}
        tipText="照片/视频"
      />
      <Title>固定位置</Title>
      <Uploader
        preview
        count={[{ text: '正面' }, { text: '反面' }, {}]}
        uploadAction={uploadAction}
        cropPickerMediaType="photo"
      />
      <Title>各种状态</Title>
      <Upload list={states} maxCount={5} />
      <Title>已存的文件</Title>
      <Uploader.Preview list={stored} />
      <Uploader.PreviewText file={stored[0] ?? {}}>
        <Text className="text-primary">参考标准</Text>
      </Uploader.PreviewText>
      <Uploader.Wrapper uploadAction={uploadAction} pickerType={['cropPicker', 'documentPicker']}>
        <Text className="text-primary">不显示文件的上传按钮</Text>
      </Uploader.Wrapper>
    </ScrollView>
  );
}

/**
 * `draw` returns an element rather than calling `Uploads()`, so the hooks belong to a component of
 * their own and not to whoever calls `draw`.
 */
export const demo: Demo = { title: '上传与预览 Uploader, Upload', draw: () => <Uploads /> };
