import { Image, type ImageSourcePropType } from 'react-native';

/** The address of a picture that the app brings along. */
export const addressOfPicture = (picture: ImageSourcePropType) => Image.resolveAssetSource(picture).uri;
