import type { PatrolEditorProps } from '../itemProps';
import { askScore, scoredName, scoreTitle } from './askScore';
import { PatrolEditor } from './PatrolEditor';

export const PatrolScoreItem = (props: PatrolEditorProps) => {
  const { normalButtonName = '', scoreMax } = props.data.worksheetItem ?? {};
  return (
    <PatrolEditor
      {...props}
      failTitle={scoreTitle(props.data.data ?? {})}
      passTitle={scoredName(normalButtonName, scoreMax)}
      askScore={() => askScore(scoreMax)}
    />
  );
};
