import {
  type NavigationProp,
  type RouteProp,
  useNavigation,
  // biome-ignore lint/style/noRestrictedImports: no web page opens a screen of the repair app.
  useRoute,
} from '@react-navigation/native';
import type { RepairParams, RepairRoute } from './params';

/** Opens the screens of the repair app, each with what it needs. */
export const useRepairNavigation = () => useNavigation<NavigationProp<RepairParams>>();

/** What the screen was opened with. */
export const useParams = <Route extends RepairRoute>() =>
  useRoute<RouteProp<RepairParams, Route>>().params as RepairParams[Route];
