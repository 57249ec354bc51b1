import type { PatrolEditorProps } from '../itemProps';

/** The editor of a patrol item that is scored. */
export const PatrolScoreItem = (_: PatrolEditorProps) => null;
