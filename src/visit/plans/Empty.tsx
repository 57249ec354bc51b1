import picture from '@/assets/images/empty.png';
import { Empty as EmptyView } from '@/ui/components/empty/Empty';

/** Stands in for a list of plans, or of what they are filtered by, that has no rows. */
export const Empty = ({ tip = '暂无计划' }: { tip?: string }) => <EmptyView image={picture} text={tip} />;
