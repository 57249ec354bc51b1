import type { PatrolEditorProps } from '../itemProps';
import { askScore, scoreTitle } from './askScore';
import { PatrolEditor } from './PatrolEditor';

/** A patrol item that is given a score. */
export const PatrolScoreItem = (props: PatrolEditorProps) => {
  const { normalButtonName = '', scoreMax } = props.data.worksheetItem ?? {};
  return (
    <PatrolEditor
      {...props}
      failTitle={scoreTitle(props.data.data ?? {})}
      passTitle={`${normalButtonName} (${scoreMax}分)`}
      askScore={() => askScore(scoreMax)}
    />
  );
};
