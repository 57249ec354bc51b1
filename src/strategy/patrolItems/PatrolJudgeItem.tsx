import type { PatrolEditorProps } from '../itemProps';
import { PatrolEditor } from './PatrolEditor';

/** A patrol item that passes or fails. */
export const PatrolJudgeItem = (props: PatrolEditorProps) => {
  const {
    unqualifiedButtonName = '',
    normalButtonName = '',
    displayScore,
    scoreMax,
  } = props.data.worksheetItem ?? {};
  return (
    <PatrolEditor
      {...props}
      failTitle={displayScore ? `${unqualifiedButtonName} (0分)` : unqualifiedButtonName}
      passTitle={displayScore ? `${normalButtonName} (${scoreMax}分)` : normalButtonName}
      askScore={async () => 0}
    />
  );
};
