import { LinearGradient as PlatformGradient } from 'expo-linear-gradient';
import { withUniwind } from 'uniwind';

/** A box that fades from one colour into the next. */
export const LinearGradient = withUniwind(PlatformGradient);
