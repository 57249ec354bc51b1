/*
 * Leads from an agreement to a choice of shops. `isSignaled` in the tracker store decides which of
 * the two is on view, and the header's title and switch follow it. After the agreement
 * `ShopChoice` passes one search text, one filter and one press handler to either the flat list or
 * the organisation tree. The store's `destroy` runs as an effect's cleanup, when the screen closes
 * or its `shopName` changes.
 */
import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import { useEffect, useLayoutEffect, useState } from 'react';
import { Pressable, View } from 'react-native';
import { HikVision } from '@/platform/cameraSdk';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useTrackerStore } from '@/shell/stores/useTrackerStore';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Checkbox } from '@/ui/components/checkbox/Checkbox';
import { Text } from '@/ui/components/text/Text';
import { KeywordBox } from '@/ui/components/tree/KeywordBox';
import useDebounce from '@/ui/hooks/useDebounce';
import { useHikvisionToken } from '../queries';
import { Agreement } from './Agreement';
import { Organization } from './Organization';
import { ShopList } from './ShopList';
import { useViewVideoTips } from './useViewVideoTips';

/** Lets the cameras' SDK serve this user. */
function useSdkLogin() {
  // The key and token are absent until the query answers, and the SDK is started when both are
  // there. The effect depends on the two texts, so an equal answer from a later fetch doesn't
  // start it again.
  const { data } = useHikvisionToken();
  const { appKey, token } = data ?? {};
  useEffect(() => {
    // A failed start is swallowed, so choosing a shop goes on working without the SDK.
    if (appKey && token) HikVision.initSDKWithAppKey(appKey, token).catch(noop);
  }, [appKey, token]);
}

function ShopChoice({ shopName, isByOrganization }: { shopName?: string; isByOrganization: boolean }) {
  // Kept above both lists, so the text and the filter survive a switch between them.
  const [searchVal, setSearchVal] = useState('');
  // Typing reaches the lists through a 500 ms debounce, which spares them a new search with each
  // letter.
  const searchSoon = useDebounce(setSearchVal, 500, { leading: true });
  // With a shop name the filter starts on and stays on, since the checkbox that could change it
  // isn't drawn.
  const [checked, setChecked] = useState(!!shopName);
  const { handleShopClick } = useViewVideoTips();
  const choice = { checked, searchVal, onShopClick: handleShopClick };
  return (
    <View className="flex-1 bg-white">
      {!!shopName && <Text className="bg-panel px-4 py-2 text-sm text-body">{`已选门店：${shopName}`}</Text>}
      <View className="flex-row items-center pb-2">
        <View className="flex-1">
          <KeywordBox placeholder="请输入门店编号/名称" onChangeText={searchSoon} />
        </View>
        {!shopName && (
          <Checkbox
            className="mt-3 mr-4"
            label="摄像头"
            value={checked}
            onChange={() => setChecked(!checked)}
          />
        )}
      </View>
      {isByOrganization ? <Organization {...choice} /> : <ShopList {...choice} />}
    </View>
  );
}

/** The way to the cameras: an agreement, then the shop to watch. */
export function SelectedShopScreen() {
  const navigation = useNavigation();
  const { shopName } = useScreenParams<'ShopSelected'>();
  const isSignaled = useTrackerStore((state) => state.isSignaled);
  const signal = useDebounce(useTrackerStore.getState().signal, 100);
  // Lives here and not in `ShopChoice` because the header button changes it.
  const [isByOrganization, setByOrganization] = useState(false);
  useSdkLogin();

  // Each visit asks for the agreement again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: another shop on view ends the visit too.
  useEffect(() => useTrackerStore.getState().destroy, [shopName]);

  // The switch between list and tree is offered after the agreement and only when no shop name was
  // given.
  const chooses = isSignaled && !shopName;
  // A layout effect sets the header before the screen is painted, so the title doesn't lag behind
  // the content. `isByOrganization` must be a dependency: the button's handler negates the value
  // it was made with.
  useLayoutEffect(() => {
    const title = shopName ? '选择监控门店' : '视频监控 ';
    navigation.setOptions({
      title: isSignaled ? title : '视频监控查看须知',
      headerRight: chooses
        ? () => (
            <Pressable
              role="button"
              aria-label={isByOrganization ? '按列表选择' : '按组织选择'}
              className="p-2 active:opacity-60"
              onPress={() => setByOrganization(!isByOrganization)}
            >
              <AppIcon name={isByOrganization ? 'table' : 'personnel'} className="size-6 stroke-ink" />
            </Pressable>
          )
        : undefined,
    });
  }, [navigation, shopName, isSignaled, chooses, isByOrganization]);

  if (!isSignaled) return <Agreement onConfirm={signal} />;
  // The key remounts the choice for another shop name, which resets the search text and gives
  // `checked` its starting value anew. Joining with `chooses` brings back the flat list when a
  // name arrives while the tree is on view.
  return <ShopChoice key={shopName} shopName={shopName} isByOrganization={chooses && isByOrganization} />;
}
