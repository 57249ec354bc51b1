export type * from '@/task/types';
