import type { PatrolEditorProps } from '../itemProps';

/** The editor of a patrol item that is judged. */
export const PatrolJudgeItem = (_: PatrolEditorProps) => null;
