import { previewImage } from '@/ui/components/preview/previews';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { phoneCall } from '../card/factRows';
import { RenderInfo } from '../card/RenderInfo';
import { formatTime, processPicture } from '../processes';
import { useVisitRows } from '../task/TaskFacts';
import type { DisinfectionReportDetail, DisinfectionTask } from '../types';

interface ReportFactsProps {
  task: DisinfectionTask;
  report?: DisinfectionReportDetail | null;
  /** A structural disinfection tells who has asked for it. */
  isStructural: boolean;
}

/** What the report says of its task on the card at its head. */
export function ReportFacts({ task, report, isStructural }: ReportFactsProps) {
  const visit = useVisitRows(task);
  const { run } = useRunOnce();
  const signature = processPicture(report?.reportSubmitTaskProcess);
  const rows = isStructural
    ? [
        { label: '创建人：', value: task.createUserName, ...phoneCall(task.createUserPhone) },
        { label: '创建时间：', value: formatTime(task.createTime) },
      ]
    : [
        ...visit,
        task.taskStatus === 'COMPLETE' && {
          label: '消杀人员：',
          // The first entry is the sign-in, the second the sign-out with the report.
          value: task.disinfectionSignProcessList?.[1]?.operatorName || '-',
          icon: signature && (
            <TextLink
              title="电子签名"
              className="py-0"
              textClassName="text-azure"
              onPress={() => run(() => previewImage({ url: signature }))}
            />
          ),
        },
      ];
  return <RenderInfo options={rows} />;
}
