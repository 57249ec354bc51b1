import { useResolveClassNames } from 'uniwind';

/** The colour that the placeholder's classes name, which the field's own classes cannot change. */
export function usePlaceholderColor(placeholderClassName = '') {
  return useResolveClassNames(placeholderClassName).color ?? '#B8B8B8';
}
