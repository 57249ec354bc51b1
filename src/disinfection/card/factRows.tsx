import { dial } from '@/components/dial';
import { Icon } from '@/ui/components/icon/Icon';
import type { TaskFact } from '../disinfectionDisplayTables';
import type { DisinfectionTask } from '../types';
import { OverdueBadge } from './OverdueBadge';
import type { InfoRow } from './RenderInfo';

/** What a press on a person does: it calls them, where their number is known. */
export const phoneCall = (phone?: string): Partial<InfoRow> =>
  phone
    ? { icon: <Icon name="telephone" className="size-3.5 fill-primary" />, onPress: () => dial(phone) }
    : {};

/** The lines for the facts of a task; the company is a link where one is given. */
export const factRows = (
  task: DisinfectionTask,
  facts: readonly TaskFact[],
  company?: Partial<InfoRow>,
): InfoRow[] =>
  facts.map(({ label, key, text, color }) => {
    const row = { label: `${label}：`, value: text(task), valueColor: color?.(task) };
    if (key === 'signTime') return { ...row, icon: task.taskOverdue && <OverdueBadge /> };
    if (key === 'managerUserName') return { ...row, ...phoneCall(task.managerUserPhone) };
    if (key === 'disinfectionCompanyName') return { ...row, ...company };
    return row;
  });
