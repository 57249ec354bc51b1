import { TaskStatus, TaskTransferStatus } from '@/task/taskApi/rectificationSteps';
import { isRemote } from '@/task/visit/patrolRules';
import { ESign, SignTypeText } from '@/task/vocabulary/signTypes';
import type { TransferConfirmItem } from '../strategyTransferApi';

type ExecuteStep = '确认执行时段' | '查看报告' | '去处理';

/** What a card offers for a task that came to the user. */
export const stepsOf = (item: TransferConfirmItem): ExecuteStep[] => {
  const { transferApplicationStatus: status, taskStatus } = item;
  const steps: ExecuteStep[] = [];
  if (status === TaskTransferStatus.待确认) steps.push('确认执行时段');
  if (taskStatus === TaskStatus.已完成) steps.push('查看报告');
  const isOpen = taskStatus === TaskStatus.进行中 || taskStatus === TaskStatus.待开始;
  if (!isRemote(item) && status === TaskTransferStatus.已处理 && isOpen) steps.push('去处理');
  return steps;
};

const needsSignIn = ({ signType }: TransferConfirmItem, systemSign: ESign) => {
  if (signType === SignTypeText.无需签到签离) return false;
  return signType !== SignTypeText.跟随系统 || systemSign !== ESign.不需要签到;
};

/** How the user goes on with a task: first to the shop, to the choice of worksheets, or on to the patrol. */
export const wayOn = (item: TransferConfirmItem, systemSign: ESign) => {
  const { taskStatus, hasSigned, mustCount = 0 } = item;
  if (taskStatus !== TaskStatus.进行中 && !hasSigned && needsSignIn(item, systemSign)) return 'signIn';
  return mustCount > 0 ? 'worksheets' : 'patrol';
};
