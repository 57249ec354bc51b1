import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { Pressable, ScrollView, View } from 'react-native';
import { dial } from '@/components/dial';
import { LoadFailure } from '@/components/LoadFailure';
import { ScreenFooter } from '@/components/ScreenFooter';
import { UploadPreview } from '@/components/Uploader/UploadPreview';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useAuth } from '@/shell/stores/useAuth';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Button } from '@/ui/components/button/Button';
import { LibraryEmpty } from '@/ui/components/empty/LibraryEmpty';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { type FaceUserInfo, faceUserInfoKey, useFaceUserInfo, useGetUserInfoModifyLog } from './faceApi';
import { faceStatusTexts, rejectReasonOf } from './faceStatus';

function Owner({ face }: { face: FaceUserInfo }) {
  const { nickname, phone, userFaceStatus, approveResult, faceSnapUrl, faceUrl } = face;
  const status = userFaceStatus && faceStatusTexts[userFaceStatus];
  const reason = rejectReasonOf(approveResult);
  return (
    <View className="flex-row gap-3 rounded-xl bg-white p-4">
      <View className="flex-1 gap-2">
        <Text className="text-lg font-medium">{nickname}</Text>
        <Pressable
          role="button"
          aria-label="拨打电话"
          className="min-h-8 flex-row items-center gap-1.5 active:opacity-60"
          onPress={() => dial(phone)}
        >
          <AppIcon name="phoneOutline" className="size-4 fill-primary" />
          <Text className="text-sm text-body">{phone}</Text>
        </Pressable>
        {status && (
          <View className="flex-row gap-1.5">
            <AppIcon name="complete" className={`size-4 ${status.iconClassName}`} />
            <Text className={`shrink text-sm ${status.className}`}>{status.text}</Text>
          </View>
        )}
        {userFaceStatus === 'REJECT' && reason && (
          <Text className="text-sm text-danger">{`原因：${reason}`}</Text>
        )}
      </View>
      {faceSnapUrl ? (
        <UploadPreview
          list={[
            {
              filename: '人脸信息',
              fileUrl: faceSnapUrl,
              previewPath: faceUrl,
              type: 'image',
            },
          ]}
        />
      ) : null}
    </View>
  );
}

function ModifyLog() {
  const log = useGetUserInfoModifyLog();
  // The user comes back from changing their face.
  useRefetchOnFocus(log);
  const { data, isFetching, refetch } = log;
  if (!data) {
    return isFetching ? (
      <Loading className="justify-center py-8" />
    ) : (
      <LoadFailure reason="操作记录加载失败" onReload={refetch} />
    );
  }
  if (!data.length) return <LibraryEmpty text="暂无记录" />;
  return data.map(({ operation, createTime }, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the entries name nothing of their own, and never move.
    <View key={index} className="min-h-11 flex-row items-center justify-between gap-3">
      <Text className="shrink text-sm">{`员工${operation === 'MODIFY' ? '修改' : '录入'}人脸信息`}</Text>
      <Text className="text-sm text-muted-foreground">
        {createTime ? dayjs(createTime).format('YYYY-MM-DD HH:mm:ss') : ''}
      </Text>
    </View>
  ));
}

/** The user's own face as the service knows it, and the way to another one. */
export function FaceManageScreen() {
  const navigation = useNavigation();
  const userId = useAuth(({ user }) => user?.shUserId);
  const face = useFaceUserInfo({ queryKey: faceUserInfoKey, params: { userId } });
  if (face.isError && !face.data) {
    return <LoadFailure reason="人脸信息加载失败" isLoading={face.isFetching} onReload={face.refetch} />;
  }
  return (
    <View className="flex-1 bg-page">
      <ScrollView contentContainerClassName="gap-3 p-3">
        {face.data && <Owner face={face.data} />}
        {face.isPending && <Loading className="justify-center py-8" />}
        <View className="rounded-xl bg-white p-4">
          <Text className="mb-1 font-medium">操作记录</Text>
          <ModifyLog />
        </View>
      </ScrollView>
      <ScreenFooter>
        <Button className="flex-1" onPress={() => navigation.navigate('Face', { type: 'enter' })}>
          <Text>{face.data?.faceUrl ? '修改人脸' : '录入人脸'}</Text>
        </Button>
      </ScreenFooter>
    </View>
  );
}
