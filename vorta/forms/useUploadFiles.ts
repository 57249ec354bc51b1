import { useMutation } from '@tanstack/react-query';
import { files } from '@/platform/files';
import { http } from '../http/HTTPClient';

interface PickedFile {
  uri: string;
  name: string;
  type: string;
}

/** In ms without any progress: a tile whose upload never ends could not be taken out of its form. */
const patience = 60_000;

const upload = async (file: PickedFile) => {
  const form = new FormData();
  await files.append(form, 'file', file);
  const stop = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const wait = () => {
    clearTimeout(timer);
    timer = setTimeout(() => stop.abort(), patience);
  };
  wait();
  try {
    return await http.post<string>('/vorta/file/upload', form, {
      headers: { 'content-type': 'multipart/form-data' },
      timeout: 0,
      signal: stop.signal,
      onUploadProgress: wait,
    });
  } finally {
    clearTimeout(timer);
  }
};

/** Stores a file; gives its address. */
export const useUploadFiles = () => useMutation({ mutationFn: upload });
