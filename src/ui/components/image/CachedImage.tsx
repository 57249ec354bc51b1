import { isPlainObject } from 'es-toolkit';
import { type ImageProps, Image as PlatformImage } from 'expo-image';
import { withUniwind } from 'uniwind';

const StyledImage = withUniwind(PlatformImage);

const fits = { cover: 'cover', contain: 'contain', stretch: 'fill', center: 'none', none: 'none' } as const;

export interface CachedImageProps extends Omit<ImageProps, 'resizeMode' | 'contentFit'> {
  className?: string;
  resizeMode?: keyof typeof fits;
}

/** An address that is no text, as a web page may send it, is one that cannot be loaded. */
const addressed = (source: ImageProps['source']) =>
  isPlainObject(source) && 'uri' in source && source.uri ? { ...source, uri: String(source.uri) } : source;

/** A picture that is kept on the phone once loaded. */
export const CachedImage = ({
  resizeMode = 'cover',
  'aria-label': label,
  source,
  ...props
}: CachedImageProps) => (
  <StyledImage
    contentFit={fits[resizeMode]}
    accessibilityLabel={label}
    source={addressed(source)}
    {...props}
  />
);

/** Forgets every picture that was kept. */
export const clearImageCache = async () => {
  await Promise.all([PlatformImage.clearDiskCache(), PlatformImage.clearMemoryCache()]);
};
