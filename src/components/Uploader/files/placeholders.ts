/*
 * Finds a built-in picture for a file that has none to show, such as a document in an upload list.
 * One table serves both MIME types and dotted extensions, and a second adds short kinds for the
 * main app. An unknown kind gives undefined, so callers can fall back to something else.
 */
import type { ImageSourcePropType } from 'react-native';
import csv from '@/assets/images/files/csv.png';
import doc from '@/assets/images/files/doc.png';
import docx from '@/assets/images/files/docx.png';
import pdf from '@/assets/images/files/pdf.png';
import ppt from '@/assets/images/files/ppt.png';
import pptx from '@/assets/images/files/pptx.png';
import video from '@/assets/images/files/video.png';
import xls from '@/assets/images/files/xls.png';
import xlsx from '@/assets/images/files/xlsx.png';
import zip from '@/assets/images/files/zip.png';
import { addressOfPicture } from '@/platform/builtInPicture';
import { kitApp } from '@/ui/kitApp';

const office = 'application/vnd.openxmlformats-officedocument';

/**
 * Keys are compared exactly, so ".PDF" would find nothing; the list formatter puts extensions in
 * lower case before asking.
 */
const pictures = new Map<string, ImageSourcePropType>([
  ['video/mp4', video],
  ['video/mov', video],
  ['.mp4', video],
  ['.mov', video],
  ['application/pdf', pdf],
  ['.pdf', pdf],
  ['application/zip', zip],
  ['.zip', zip],
  ['text/csv', csv],
  ['.csv', csv],
  ['application/msword', doc],
  ['.doc', doc],
  [`${office}.wordprocessingml.document`, docx],
  ['.docx', docx],
  ['application/vnd.ms-powerpoint', ppt],
  ['.ppt', ppt],
  [`${office}.presentationml.presentation`, pptx],
  ['.pptx', pptx],
  ['application/vnd.ms-excel', xls],
  ['.xls', xls],
  [`${office}.spreadsheetml.sheet`, xlsx],
  ['.xlsx', xlsx],
]);

/** The kinds by which the main app's services name some files. */
const mainAppPictures = new Map<string, ImageSourcePropType>([
  ['video', video],
  ['pdf', pdf],
]);

/** The picture that stands for a file without one, by MIME type or dotted extension. */
export function getDocumentPlaceholderIconByMimeType(kind = '') {
  // The app is read on each call: "pdf" without a dot finds a picture in the main app and gives
  // undefined in "vorta".
  const picture = pictures.get(kind) ?? (kitApp() === 'main' ? mainAppPictures.get(kind) : undefined);
  return picture === undefined ? undefined : addressOfPicture(picture);
}
