import { useState } from 'react';
import { View } from 'react-native';
import { PdfView } from '@/platform/pdfView';
import { Viewer } from '@/ui/components/preview/Viewer';
import { DarkArea } from './DarkArea';
import type { ViewerProps } from './types';

/** Shows the pages of a PDF document. */
export function PdfPreview({ target: { previewPath = '' } }: ViewerProps) {
  const [isLoading, setLoading] = useState(false);
  return (
    <DarkArea isLoading={isLoading}>
      <Viewer failure="文件无法显示">
        {(fail) => (
          <View className="flex-1">
            <PdfView
              url={previewPath}
              style={{ flex: 1 }}
              onLoadProgress={() => setLoading(true)}
              onLoadComplete={() => setLoading(false)}
              onError={() => {
                setLoading(false);
                fail();
              }}
            />
          </View>
        )}
      </Viewer>
    </DarkArea>
  );
}
