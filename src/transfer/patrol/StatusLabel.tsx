import { Text } from '@/ui/components/text/Text';
import type { TransferApplication } from '../patrolTransferApi';
import { outTransferStatusList, TransferApplyForTabKeys, transferStatusList } from '../transferStates';

interface StatusLabelProps {
  application: Pick<TransferApplication, 'status' | 'confirmStatus'>;
  tabKey?: TransferApplyForTabKeys;
}

/** How an application is shown in a tab; whoever is named from outside sees their own answer. */
export const statusLook = ({ application, tabKey }: StatusLabelProps) =>
  tabKey === TransferApplyForTabKeys.权限外转办
    ? outTransferStatusList.find(({ value }) => value === application.confirmStatus)
    : transferStatusList.find(({ value }) => value === application.status);

export function StatusLabel(props: StatusLabelProps) {
  const look = statusLook(props);
  return look ? (
    <Text className="text-sm" style={{ color: look.color }}>
      {look.label}
    </Text>
  ) : null;
}
