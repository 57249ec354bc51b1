import { element } from '../element';
import { host as phoneFiles } from './index.web';

interface FileWish {
  /** MIME types as a file input takes them. */
  accept?: string;
  multiple?: boolean;
  /** Prefers a picture from the camera where the device has one. */
  capture?: boolean;
}

export interface ChosenFile {
  uri: string;
  name: string;
  type: string;
  size: number;
}

/** Lets the user choose files in the browser. An empty list when they turn away. */
export const chooseFiles = ({ accept = '', multiple = false, capture }: FileWish) =>
  new Promise<ChosenFile[]>((resolve) => {
    const input = element('input', { type: 'file', accept, multiple });
    if (capture) input.capture = 'environment';
    input.oncancel = () => resolve([]);
    input.onchange = () =>
      resolve(
        Array.from(input.files ?? [], (file) => ({
          uri: phoneFiles.add(file, file.name),
          name: file.name,
          type: file.type,
          size: file.size,
        })),
      );
    input.click();
  });
