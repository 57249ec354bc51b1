import { useNavigation } from '@react-navigation/native';
import { View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { previewImage } from '@/ui/components/preview/previews';
import { Text } from '@/ui/components/text/Text';
import { useCompanyLink } from '../card/DisinfectionInfo';
import { managerCall } from '../card/factRows';
import { OverdueBadge } from '../card/OverdueBadge';
import { type InfoRow, RenderInfo } from '../card/RenderInfo';
import { FoldingCard } from '../examination/FoldingCard';
import { formatTime, pictureOf, processOf, readRemark, signInTime } from '../processes';
import type { DisinfectionProcess, DisinfectionTask } from '../types';

interface FactsProps {
  task: DisinfectionTask;
}

/** The facts on the card of an emergency or a structural disinfection. */
export function TaskFacts({ task }: FactsProps) {
  const navigation = useNavigation();
  const company = useCompanyLink(task);
  if (task.disinfectionType !== 'EXIGENCY') {
    return (
      <RenderInfo
        options={[
          { label: '项目经理：', value: task.managerUserName, ...managerCall(task) },
          { label: '创建时间：', value: formatTime(task.createTime) },
        ]}
      />
    );
  }
  return (
    <RenderInfo
      options={[
        {
          label: '创建人：',
          value: task.createUserName,
          icon: <Text className="text-sm text-primary">查看任务申请</Text>,
          onPress: () => navigation.navigate('CreateDisinfection', { taskId: task.id }),
        },
        {
          label: '打卡时间：',
          value: signInTime(task),
          icon: task.taskOverdue && <OverdueBadge />,
        },
        {
          label: '消杀公司：',
          value: task.disinfectionCompanyName || '-',
          valueColor: company.color,
          onPress: company.open,
        },
        { label: '消杀人员：', value: task.disinfectionSignProcessList?.[0]?.operatorName || '-' },
      ]}
    />
  );
}

/** Which company comes, and when. */
export function CompanyInfo({ task }: FactsProps) {
  const company = useCompanyLink(task);
  const isNew = task.taskStatus === 'NEW';
  return (
    <FoldingCard isFolding={task.taskStatus === 'RUNNING'} title="消杀公司信息">
      <RenderInfo
        options={[
          {
            label: '消杀公司：',
            value: isNew ? '暂未分配' : task.disinfectionCompanyName,
            valueColor: '#378BFF',
            icon: <Icon name="shop" className="size-3.5 fill-azure" />,
            onPress: isNew ? undefined : company.open,
          },
          { label: '期望到店时间：', value: formatTime(task.arriveTime, undefined, '-') },
        ]}
      />
    </FoldingCard>
  );
}

interface SignRowOptions {
  label: string;
  isSigned?: boolean;
  process?: DisinfectionProcess;
  absence: string;
  /** Names who it was, and whether they came late. */
  hasName?: boolean;
}

const signRow = ({ label, isSigned, process, absence, hasName }: SignRowOptions): InfoRow => {
  if (!isSigned) return { label, value: absence, valueColor: '#EA0000' };
  const url = pictureOf(process);
  const time = formatTime(process?.createTime);
  return {
    label,
    value: hasName ? `${process?.operatorName ?? ''} ${time}` : time,
    ...(url && {
      onPress: () => previewImage({ url }),
      extraContent: (
        <View className="flex-row gap-2">
          {hasName && readRemark(process)?.isOverdue === true && (
            <Text className="text-sm text-required">逾期到店</Text>
          )}
          <Text className="text-sm text-azure">签到照片</Text>
        </View>
      ),
    }),
  };
};

/** Who has signed in at the shop, and when. */
export const SignInInfo = ({ task }: FactsProps) => {
  const { disinfectionType, taskStatus } = task;
  const isDaily = disinfectionType === 'DAILY';
  const staff = {
    isSigned: task.disinfectionUserSign,
    process: processOf('DISINFECTION_SIGN', task.disinfectionSignProcessList),
  };
  return (
    <FoldingCard isFolding={taskStatus === 'RUNNING'} title="到店打卡信息">
      <RenderInfo
        options={[
          isDaily && signRow({ ...staff, label: '签到：', absence: '暂未签到' }),
          !isDaily &&
            disinfectionType !== 'EXIGENCY' &&
            signRow({
              label: '项目经理：',
              isSigned: task.managerUserSign,
              process: processOf('MANAGER_SIGN', task.pmSignProcessList),
              absence: '暂未打卡',
              hasName: true,
            }),
          !isDaily && signRow({ ...staff, label: '消杀人员：', absence: '暂未打卡', hasName: true }),
        ]}
      />
    </FoldingCard>
  );
};
