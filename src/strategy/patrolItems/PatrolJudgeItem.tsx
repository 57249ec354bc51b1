import type { PatrolEditorProps } from '../itemProps';
import { scoredName } from './askScore';
import { PatrolEditor } from './PatrolEditor';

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
      failTitle={scoredName(unqualifiedButtonName, displayScore ? 0 : undefined)}
      passTitle={scoredName(normalButtonName, displayScore ? scoreMax : undefined)}
      askScore={async () => 0}
    />
  );
};
