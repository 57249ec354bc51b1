import type { ReactNode } from 'react';
import { Cell } from '@/ui/components/cell/Cell';

/** A fact with its title; "-" stands for one that is missing. */
export const InfoRow = ({ title, desc }: { title: string; desc?: ReactNode }) => (
  <Cell size="small" title={title} desc={desc || '-'} />
);
