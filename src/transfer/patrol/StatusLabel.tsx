import type { TransferApplication } from '../patrolTransferApi';
import { StatusText } from '../StatusText';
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

export const StatusLabel = (props: StatusLabelProps) => <StatusText look={statusLook(props)} />;
