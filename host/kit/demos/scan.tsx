/*
 * Starts a scan from a button and lists what the scanner reports. Results arrive through the
 * onProducts subscription, not as a return value of the button's call.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { scanner } from '@/platform/scanner';
import { useScanValidImage } from '@/shell/media/useScanValidImage';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

function Scan() {
  const { takePhotoPermission } = useScanValidImage();
  const [read, setRead] = useState<string[]>([]);
  // What onProducts returns becomes the effect's cleanup. The empty dependency list keeps one
  // subscription per mount, so new products are appended through the updater form; a captured list
  // would stay the empty first one.
  useEffect(
    () =>
      scanner.onProducts((products) =>
        setRead((known) => [...known, ...products.map((p) => JSON.stringify(p))]),
      ),
    [],
  );
  return (
    <View className="gap-3 p-6">
      <Button onPress={takePhotoPermission}>
        <Text>识别效期</Text>
      </Button>
      {read.map((product) => (
        <Text key={product}>{product}</Text>
      ))}
    </View>
  );
}

export const demo: Demo = { title: '扫描效期', draw: () => <Scan /> };
