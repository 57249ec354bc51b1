import { location } from '@/platform/location';
import { mapKey } from '@/platform/settings/ofSystem';

/** Starts the map vendor's positioning; it knows this build by its key. */
export const startMap = () => location.start(mapKey());
