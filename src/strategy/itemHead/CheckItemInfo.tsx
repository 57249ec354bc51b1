import { ItemHead } from '@/task/worksheet/ItemHead';
import type { StandardLinksProps } from '@/task/worksheet/StandardLinks';
import type { StrategyCheckItem } from '../task/records';
import { Sop } from './Sop';
import { StandardLink } from './StandardLink';

const Links = ({ sopId, scoring }: StandardLinksProps) => (
  <>
    <Sop sopId={sopId} />
    <StandardLink title="评分标准" text={scoring} />
  </>
);

/** The head of a check item. A product tells its own name. */
export const CheckItemInfo = ({ data }: { data: StrategyCheckItem }) =>
  data.itemType === 'VALIDITY' ? null : (
    <ItemHead
      tags={data.accentedTermTags}
      sopId={data.sopId}
      scoring={data.worksheetItem?.scoringStandard}
      text={data.worksheetItemContent}
      Links={Links}
    />
  );
