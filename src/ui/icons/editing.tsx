/*
 * Joins path strings into icons for work on lists and folders. Every piece starts with an absolute
 * `M`, so a mark can be appended without shifting with the shape before it.
 */
import { Path } from 'react-native-svg';
import { outlineIcon } from './screenIcon';

const bin = 'M4 6.5h16M9 6.5V3.8h6v2.7M5.8 6.5l.9 13.7h10.6l.9-13.7M10 10.5v6M14 10.5v6';
const folder =
  'M4.5 4.5h4.8l2.2 2.8h8a1.5 1.5 0 0 1 1.5 1.5v9.7a1.5 1.5 0 0 1-1.5 1.5h-15A1.5 1.5 0 0 1 3 18.5V6a1.5 1.5 0 0 1 1.5-1.5z';
/** Two rows with their boxes: what the batch icons have in common. */
const rows = 'M3.5 4h4v4h-4zM10.5 6h10M3.5 11h4v4h-4zM3.5 19.5h6';

export const Delete = outlineIcon(<Path d={bin} />);
export const BatchDelete = outlineIcon(<Path d={`${rows}M13 12.5l7 7M20 12.5l-7 7`} />);
export const BatchEdit = outlineIcon(<Path d={`${rows}M12.5 20.5v-2.7l6-6 2.7 2.7-6 6z`} />);
export const BatchMove = outlineIcon(<Path d={`${rows}M12 16h9M17.5 12.5L21 16l-3.5 3.5`} />);
export const BatchNavigate = outlineIcon(<Path d={`${rows}M20.8 11.8l-3.3 9-1.9-3.9-3.9-1.9z`} />);
export const PlusFolder = outlineIcon(<Path d={`${folder}M12 10.5v6M9 13.5h6`} />);
/**
 * Each `h.01` is a line almost without length that shows as a dot through its round ends, here 1.8
 * wide.
 */
export const GroupMore = outlineIcon(
  <Path d={`${folder}M8.5 13.7h.01M12 13.7h.01M15.5 13.7h.01`} strokeWidth={1.8} />,
);
