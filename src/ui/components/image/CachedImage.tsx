import { type ImageProps, Image as PlatformImage } from 'expo-image';
import { withUniwind } from 'uniwind';

const StyledImage = withUniwind(PlatformImage);

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none', none: 'none' } as const;

export interface CachedImageProps extends Omit<ImageProps, 'resizeMode' | 'contentFit'> {
  className?: string;
  resizeMode?: keyof typeof fits;
}

/** A picture that is kept on the phone once loaded. */
export const CachedImage = ({ resizeMode = 'cover', 'aria-label': label, ...props }: CachedImageProps) => (
  <StyledImage contentFit={fits[resizeMode]} accessibilityLabel={label} {...props} />
);

/** Forgets every picture that was kept. */
export const clearImageCache = async () => {
  await Promise.all([PlatformImage.clearDiskCache(), PlatformImage.clearMemoryCache()]);
};
