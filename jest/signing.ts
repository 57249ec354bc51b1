import { camera } from '@/platform/camera';
import { location } from '@/platform/location';
import type { Position } from '@/platform/location/types';
import { objectStorage } from '@/platform/objectStorage';
import { useLocation } from '@/shell/location/useLocation';
import { allowUploads } from './services';

/** Where the user signs, as the services tell it. */
export const shop = {
  shopId: 3,
  shopAddressLatitude: 31.2,
  shopAddressLongitude: 121.4,
  shopSignedDistance: 500,
};

/**
 * Puts the phone at a place, with a camera that takes a photo at once. The test mocks `@/platform/camera` and
 * `@/platform/objectStorage`.
 */
export const putPhone = (place: Position) => {
  useLocation.setState(useLocation.getInitialState());
  jest.spyOn(location, 'current').mockResolvedValue(place);
  allowUploads();
  const asset = { uri: 'a.jpg', fileName: 'a.jpg', type: 'image/jpeg', width: 1, height: 1, fileSize: 1 };
  jest
    .mocked(camera.launchCamera)
    .mockReset()
    .mockResolvedValue({ assets: [asset] });
  jest.mocked(objectStorage.asyncUploadFile).mockResolvedValue(undefined);
};

/** The backend's answer to the registration of that photo. */
export const photoReply = { code: 200, result: { id: 'photo', name: 'a.jpg', url: 'http://a/a.jpg' } };
