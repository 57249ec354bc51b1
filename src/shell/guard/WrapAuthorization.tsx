import type { ComponentType } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { holdsAny } from '../roles/permissionHooks';
import { NotFoundScreen } from './NotFoundScreen';

const EmptyScreen = () => <View style={{ height: useWindowDimensions().height }} />;

/**
 * Shows the component only to users who hold the page's privilege code. The others get the no-permission
 * screen or, without `show`, an empty one. The code is looked up at each drawing, not watched.
 */
export function WrapAuthorization<Props extends object>(
  Component: ComponentType<Props>,
  pageCode: string | undefined,
  show: boolean,
) {
  return function Guarded(props: Props) {
    if (pageCode && holdsAny([pageCode])) return <Component {...props} />;
    return show ? <NotFoundScreen /> : <EmptyScreen />;
  };
}
