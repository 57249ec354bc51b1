import { VortaEmpty as Empty } from '@/ui/components/empty/VortaEmpty';

/** Stands for a screen that is still to come. */
export const AwaitedScreen = () => <Empty emptyTitle="敬请期待" />;
