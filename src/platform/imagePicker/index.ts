/*
 * Opens the phone's album or camera through expo-image-picker. Both ways pass their result through
 * `images`, so a caller gets the same list of plain records from either, with missing details
 * filled in.
 */
import * as ImagePicker from 'expo-image-picker';

export interface PickedImage {
  uri: string;
  fileName: string;
  width: number;
  height: number;
  mime: string;
  /** The picture's bytes as base64 text. */
  data: string;
}

const images = (result: ImagePicker.ImagePickerResult): PickedImage[] =>
  (result.assets ?? []).map(({ uri, fileName, width, height, mimeType, base64 }) => ({
    uri,
    fileName: fileName ?? uri.split('/').at(-1) ?? '',
    width,
    height,
    mime: mimeType ?? 'image/jpeg',
    data: base64 ?? '',
  }));

/** The phone's album and camera; an empty list when the user turns away. */
export const imagePicker = {
  pick: async (most: number) =>
    images(
      await ImagePicker.launchImageLibraryAsync({
        mediaTypes: 'images',
        allowsMultipleSelection: most > 1,
        selectionLimit: most,
        base64: true,
      }),
    ),
  shoot: async (camera: 'front' | 'back') =>
    images(
      await ImagePicker.launchCameraAsync({
        mediaTypes: 'images',
        cameraType: camera === 'front' ? ImagePicker.CameraType.front : ImagePicker.CameraType.back,
        base64: true,
      }),
    ),
  requestCamera: async () => (await ImagePicker.requestCameraPermissionsAsync()).granted,
};
