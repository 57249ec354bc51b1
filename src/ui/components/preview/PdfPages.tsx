import { useState } from 'react';
import { View } from 'react-native';
import { PdfView } from '@/platform/pdfView';
import { MediumLoading } from './MediumLoading';
import { Viewer } from './Viewer';

/** The pages of a PDF document, with an indicator until they are there. */
export function PdfPages({ url }: { url: string }) {
  const [isLoading, setLoading] = useState(true);
  return (
    <Viewer failure="文件无法显示">
      {(fail) => (
        <View className="flex-1">
          <PdfView url={url} style={{ flex: 1 }} onLoadComplete={() => setLoading(false)} onError={fail} />
          {isLoading && <MediumLoading />}
        </View>
      )}
    </Viewer>
  );
}
