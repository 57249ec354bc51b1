import { PdfPages } from '@/ui/components/preview/PdfPages';
import { DarkArea } from './DarkArea';
import type { ViewerProps } from './types';

/** Shows the pages of a PDF document. */
export const PdfPreview = ({ target: { previewPath = '' } }: ViewerProps) => (
  <DarkArea>
    <PdfPages url={previewPath} />
  </DarkArea>
);
