/*
 * Lets a user pick a disinfection company from a list that is loaded when the row is pressed. The
 * hook pairs the cached list, which names the current choice in the row, with a loader whose
 * answer fills the picker. A choice reaches the parent only through onChange, and only once the
 * picker was confirmed.
 */
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import type { ServiceId } from '@/task/types';
import { Picker } from '@/ui/components/picker/Picker';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useLoadAtPress } from '@/ui/hooks/useLoadAtPress';
import { useDisinfectionCompanyList } from '../disinfectionApi';
import { ChoiceRow } from './ChoiceRow';

/** The companies that brand staff can give a task to; nobody else has any. */
const useCompanyChoice = () => {
  const { isBrandStaff } = useRoleKinds();
  const query = useDisinfectionCompanyList({
    params: { enable: true, filterNoEmployee: true },
    enabled: isBrandStaff,
  });
  const load = useLoadAtPress(query);
  // The empty list for other roles leads to the toast about missing permission, whereas a load
  // that yields nothing ends the press silently.
  return { companies: query.data ?? [], load: async () => (isBrandStaff ? load() : []) };
};

interface CompanyFieldProps {
  value?: ServiceId;
  onChange: (company: ServiceId) => void;
}

/** Chooses the company that gets a task. */
export function CompanyField({ value, onChange }: CompanyFieldProps) {
  const { companies, load } = useCompanyChoice();
  const choose = async () => {
    const loaded = await load();
    if (!loaded) return;
    const columns = loaded.map(({ id, name = '' }) => ({ value: id, label: name }));
    if (!columns.length) {
      showToast({ title: '联系管理员，消杀公司暂无权限', icon: 'none' });
      return;
    }
    const { action, values } = await Picker({
      title: '选择消杀公司',
      columns,
      defaultValue: value === undefined ? [] : [value],
    });
    const [company] = values;
    // Confirming with no value in the column leaves the earlier choice as it was.
    if (action === 'confirm' && company !== undefined && company !== null) onChange(company as ServiceId);
  };
  return (
    <ChoiceRow label="消杀公司" value={companies.find(({ id }) => id === value)?.name} choose={choose} />
  );
}
