import { useNavigation } from '@react-navigation/native';
import { dial } from '@/components/dial';
import { Icon } from '@/ui/components/icon/Icon';
import { previewImage } from '@/ui/components/preview/previews';
import { useCompanyLink } from '../card/DisinfectionInfo';
import { OverdueBadge } from '../card/OverdueBadge';
import { type InfoRow, RenderInfo } from '../card/RenderInfo';
import { formatTime, pictureOf, signInTime } from '../processes';
import type { DisinfectionReportDetail, DisinfectionTask } from '../types';
import { LinkText } from './LinkText';

interface ReportFactsProps {
  task: DisinfectionTask;
  report?: DisinfectionReportDetail | null;
}

/** Who has asked for a structural disinfection, and when. */
const StructuralFacts = ({ task }: ReportFactsProps) => {
  const { createUserName: value, createUserPhone: phone, createTime } = task;
  const call: Partial<InfoRow> = phone
    ? { icon: <Icon name="telephone" className="size-3.5 fill-primary" />, onPress: () => dial(phone) }
    : {};
  return (
    <RenderInfo
      options={[
        { label: '创建人：', value, ...call },
        { label: '创建时间：', value: formatTime(createTime) },
      ]}
    />
  );
};

/** What the report says of its task on the card at its head. */
export function ReportFacts({ task, report }: ReportFactsProps) {
  const navigation = useNavigation();
  const company = useCompanyLink(task);
  const { id, disinfectionType, taskStatus, disinfectionSignProcessList } = task;
  const isDaily = disinfectionType === 'DAILY';
  if (!isDaily && disinfectionType !== 'EXIGENCY') return <StructuralFacts task={task} />;
  const signature = pictureOf(report?.reportSubmitTaskProcess);
  return (
    <RenderInfo
      options={[
        isDaily
          ? { label: '排班时间：', value: formatTime(task.arriveTime, 'YYYY-MM-DD') }
          : {
              label: '创建人：',
              value: task.createUserName,
              icon: (
                <LinkText
                  title="查看任务申请"
                  onPress={() => navigation.navigate('CreateDisinfection', { taskId: id })}
                />
              ),
            },
        { label: '打卡时间：', value: signInTime(task), icon: task.taskOverdue && <OverdueBadge /> },
        {
          label: '消杀公司：',
          value: task.disinfectionCompanyName || '-',
          valueColor: company.color,
          onPress: company.open,
        },
        taskStatus === 'COMPLETE' && {
          label: '消杀人员：',
          // The first entry is the sign-in, the second the sign-out with the report.
          value: disinfectionSignProcessList?.[1]?.operatorName || '-',
          icon: signature && <LinkText title="电子签名" onPress={() => previewImage({ url: signature })} />,
        },
      ]}
    />
  );
}
