/*
 * Puts the facts of a task into labelled rows for RenderInfo: how it came about, who is in charge,
 * and which company comes when. useVisitRows makes the rows on origin, sign-in and company, which
 * TaskFacts extends for an emergency. CompanyInfo is a folding card of its own for the task's
 * screen and for reports.
 */
import { useNavigation } from '@react-navigation/native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useCompanyLink } from '../card/DisinfectionInfo';
import { phoneCall } from '../card/factRows';
import { OverdueBadge } from '../card/OverdueBadge';
import { type InfoRow, RenderInfo } from '../card/RenderInfo';
import { FoldingCard } from '../examination/FoldingCard';
import { formatTime, signInTime } from '../processes';
import type { DisinfectionTask } from '../types';

interface FactsProps {
  task: DisinfectionTask;
}

/** How an emergency or a daily disinfection came about, when its staff came and from which company. */
export const useVisitRows = (task: DisinfectionTask): InfoRow[] => {
  // Both hooks run before the type is looked at, so their order is the same on every render.
  const navigation = useNavigation();
  const company = useCompanyLink(task);
  // The company's properties are spread last, so any key they share with the row wins. An empty
  // company name shows "-" as well, because || treats it like a missing one.
  return [
    task.disinfectionType === 'DAILY'
      ? { label: '排班时间：', value: formatTime(task.arriveTime, 'YYYY-MM-DD') }
      : {
          label: '创建人：',
          value: task.createUserName,
          icon: <Text className="text-sm text-primary">查看任务申请</Text>,
          onPress: () => navigation.navigate('CreateDisinfection', { taskId: task.id }),
        },
    { label: '打卡时间：', value: signInTime(task), icon: task.taskOverdue && <OverdueBadge /> },
    { label: '消杀公司：', value: task.disinfectionCompanyName || '-', ...company },
  ];
};

/** The facts on the card of an emergency or a structural disinfection. */
export function TaskFacts({ task }: FactsProps) {
  // Called for a structural task too, where its rows go unused, because a hook must not depend on
  // a condition.
  const visit = useVisitRows(task);
  // The staff's name is taken from the first sign-in entry; a missing list, an empty list and an
  // empty name all give "-".
  const rows =
    task.disinfectionType === 'EXIGENCY'
      ? [...visit, { label: '消杀人员：', value: task.disinfectionSignProcessList?.[0]?.operatorName || '-' }]
      : [
          { label: '项目经理：', value: task.managerUserName, ...phoneCall(task.managerUserPhone) },
          { label: '创建时间：', value: formatTime(task.createTime) },
        ];
  return <RenderInfo options={rows} />;
}

/** Which company comes, and when; a report names the day alone. */
export function CompanyInfo({ task, isReport = false }: FactsProps & { isReport?: boolean }) {
  const company = useCompanyLink(task);
  // A NEW task shows that no company is assigned yet, and its row cannot be pressed.
  const isNew = task.taskStatus === 'NEW';
  return (
    <FoldingCard isFolding={isReport || task.taskStatus === 'RUNNING'} title="消杀公司信息">
      <RenderInfo
        options={[
          {
            label: '消杀公司',
            value: isNew ? '暂未分配' : task.disinfectionCompanyName,
            valueColor: '#378BFF',
            icon: <Icon name="shop" className="size-3.5 fill-azure" />,
            onPress: isNew ? undefined : company.onPress,
          },
          isReport
            ? { label: '到店时间', value: formatTime(task.arriveTime, 'YYYY-MM-DD') }
            : { label: '期望到店时间', value: formatTime(task.arriveTime, undefined, '-') },
        ]}
      />
    </FoldingCard>
  );
}
