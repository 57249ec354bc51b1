import { Icon } from '@/ui/components/icon/Icon';

/** Marks a step that was approved, or one that was not. */
export const ActiveDot = ({ operate = 'APPROVE' }: { operate?: string }) => (
  <Icon
    name={operate === 'APPROVE' ? 'vorta-success-icon' : 'vorta-fail-icon'}
    className="size-4 fill-white"
  />
);
