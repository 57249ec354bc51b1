/*
 * Fills the media database and the browser's file store with drawn captures, then shows the
 * library's two screens over them. The shops, dates and files are made up in capture, which writes
 * each file before it adds the asset that points to it by path. The screens sit in a navigation
 * container of their own and are held back until all captures exist.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { delay } from 'es-toolkit';
import { useEffect, useState } from 'react';
import { element } from '@/platform/element';
import { host as phoneFiles } from '@/platform/files/index.web';
import { mediaDatabase } from '@/platform/mediaDatabase';
import type { RootParams } from '@/shell/routes/params';
import { LibraryGallery } from '@/video/library/LibraryGallery';
import { LibraryShopList } from '@/video/library/LibraryShopList';
import type { Demo } from '..';
import { film } from '../film';

/**
 * The counts are chosen for their edges: seven captures spread over two days, two stay within one,
 * and zero leaves a shop that has a file entry but no assets.
 */
const shops = [
  { name: '1001 上海南京东路店', captures: 7 },
  { name: '1002 上海人民广场店', captures: 2 },
  { name: '1003 杭州西湖店', captures: 0 },
];
const day = 24 * 60 * 60 * 1000;

const drawCapture = (shop: string, at: Date) => {
  const canvas = element('canvas', { width: 640, height: 360 });
  const pen = canvas.getContext('2d');
  if (!pen) throw new Error('The capture cannot be drawn');
  // The hue follows the minute, so captures taken a minute apart differ by one degree, and it
  // wraps at 360.
  pen.fillStyle = `hsl(${(at.getTime() / 60_000) % 360} 35% 45%)`;
  pen.fillRect(0, 0, 640, 360);
  pen.fillStyle = '#fff';
  pen.font = '36px sans-serif';
  pen.fillText(shop, 24, 60);
  pen.fillText(at.toLocaleTimeString(), 24, 330);
  return canvas;
};

/**
 * Wraps the callback of toBlob in a promise, so that capture can await pictures and videos alike.
 */
const takePicture = (canvas: HTMLCanvasElement) =>
  new Promise<Blob>((resolve) => canvas.toBlob((bytes) => bytes && resolve(bytes), 'image/jpeg'));

/** A shorter video may end before the browser has written its first picture. */
const takeVideo = (canvas: HTMLCanvasElement) => film(canvas, () => delay(1000));

/** Two days of captures in the first shop, one day in the second, none left in the third. */
async function capture() {
  for (const [index, { name, captures }] of shops.entries()) {
    // Dates the entries by position: the first shop now, the second one day ago, the third two
    // days ago.
    mediaDatabase.addFile({ path: '/media', name, date: new Date(Date.now() - index * day) });
    for (let number = 0; number < captures; number += 1) {
      // Numbers 0 to 3 fall on now and 4 onwards a day earlier, each a further minute back. Number
      // 5 is thus one day and five minutes old.
      const createdAt = new Date(Date.now() - (number < 4 ? 0 : day) - number * 60_000);
      const path = `/media/${index}/${number}`;
      // Only the second capture of a shop is a video, as filming each one takes about a second.
      const type = number === 1 ? 'video' : 'picture';
      const picture = drawCapture(name, createdAt);
      phoneFiles.write(path, await (type === 'video' ? takeVideo : takePicture)(picture));
      mediaDatabase.addAsset({ path, type, parentName: name, createdAt });
    }
  }
}

/**
 * Created once outside the component; a new navigator on each draw would mount the screens afresh
 * and lose their state.
 */
const Stack = createNativeStackNavigator<RootParams>();

function MediaLibrary() {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    capture().then(() => setReady(true));
  }, []);
  // Keeps the screens from mounting, and so from reading the database, before it is filled.
  if (!isReady) return null;
  return (
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="LibraryShopList" component={LibraryShopList} options={{ title: '图库管理' }} />
        <Stack.Screen name="LibraryGallery" component={LibraryGallery} />
      </Stack.Navigator>
    </NavigationContainer>
  );
}

export const demo: Demo = { title: '图库管理', draw: () => <MediaLibrary /> };
