/*
 * Hands the drawing steps to the native photo manipulator unchanged.
 */
import PhotoManipulator from 'react-native-photo-manipulator';
import type { PhotoDrawing } from './types';

export const photoDrawing: PhotoDrawing = {
  batch: (uri, operations, crop) => PhotoManipulator.batch(uri, operations, crop),
};
