/*
 * Chooses the footer of a task by mode: a shop's own worksheet gets ShopButtons, the other cases a
 * button that runs an action of report, or a disabled one that says why nothing can be done.
 * detailFooter is a plain function, not a component, so its null reaches the caller, who can then
 * leave out the whole bar, as PageLayout does for an empty footer.
 */
import { useScanValidImage } from '@/shell/media/useScanValidImage';
import { Button } from '@/ui/components/button/Button';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import type { StrategyDetailParams } from '../routes';
import type { StrategyTaskInfo, StrategyWorksheet } from '../task/records';
import { isLastWorksheet, isOpen, type OperateStatus } from './modes';
import type { useReportActions } from './useReportActions';
import type { useShopSubmission } from './useShopSubmission';

interface DetailFooterProps {
  mode?: OperateStatus;
  info: StrategyTaskInfo;
  params: StrategyDetailParams;
  worksheets: StrategyWorksheet[];
  active?: StrategyWorksheet;
  /** Whether the time for the active worksheet's review is over. */
  isOverdue: boolean;
  shop: ReturnType<typeof useShopSubmission>;
  report: ReturnType<typeof useReportActions>;
}

type PartProps = Pick<DetailFooterProps, 'worksheets' | 'active' | 'shop' | 'report'>;

const ShopButtons = ({ worksheets, active, shop }: PartProps) => {
  const { takePhotoPermission } = useScanValidImage();
  // Any status but UN_SUBMITTED counts as closed: withdrawing is then offered, and the scan button
  // of a VALIDITY worksheet is disabled.
  const isOpenSheet = active?.selfStatus === 'UN_SUBMITTED';
  // Reached when the service has refused the task after its last worksheet.
  const isTaskDue = worksheets.every(({ selfStatus }) => selfStatus === 'SUBMITTED');
  const submitTitle = isLastWorksheet(worksheets) ? '提交' : '提交，并执行下一份';
  return (
    <>
      {active?.type === 'VALIDITY' && (
        <Button
          variant="outline"
          className="flex-1 px-2"
          disabled={!isOpenSheet}
          onPress={() => takePhotoPermission()}
        >
          <Text>识别</Text>
        </Button>
      )}
      {!isOpenSheet && (
        <Button
          variant="outline"
          className="flex-1 px-2"
          disabled={shop.isBusy}
          onPress={() => shop.withdraw()}
        >
          <Text>撤回检查表</Text>
        </Button>
      )}
      {(isOpenSheet || isTaskDue) && (
        <SubmitButton
          className="flex-2 px-2"
          title={submitTitle}
          isBusy={shop.isBusy}
          onPress={() => shop.submit()}
        />
      )}
    </>
  );
};

/** What can be done with a task, by what it was opened for; nothing where there is no button. */
export const detailFooter = ({ mode, info, params, isOverdue, ...parts }: DetailFooterProps) => {
  const { active, report } = parts;
  // Checked before the mode, so it holds for all of them: an expired running task keeps its footer
  // only if the active worksheet allows overdue work.
  if (info.taskStatus === 'EXPIRED_RUNNING' && !active?.supportOverdue) return null;
  // These buttons share report.isBusy, so one running action marks them busy. The result of
  // onPress is dropped, so an action has to deal with its own failure.
  const button = (title: string, onPress: () => unknown) => (
    <SubmitButton className="flex-1" title={title} isBusy={report.isBusy} onPress={() => void onPress()} />
  );
  if (mode === 'DO') {
    // A PATROL worksheet is not submitted from here; its button leads to the preview, and
    // submitting belongs to the PREVIEW mode below.
    if (active?.type === 'PATROL') return button('预览报告', report.preview);
    return active ? <ShopButtons {...parts} /> : null;
  }
  if (mode === 'REVIEW') {
    // Stands before the overdue check, so a task that was reviewed and is now past its time reads
    // as reviewed, not as closed.
    if (info.reviewStatus === 'REVIEWED') return <SubmitButton className="flex-1" title="已点评" disabled />;
    if (isOverdue) return <SubmitButton className="flex-1" title="未按时完成，点评已关闭" disabled />;
    return button('预览报告', report.preview);
  }
  if (mode === 'PREVIEW') {
    // Takes precedence over isOpen: with hasReview the review can be submitted even when
    // isOpen(info) is false.
    if (params.hasReview) return button('提交点评', report.submitReview);
    return isOpen(info) ? button('提交报告', report.submitPatrol) : null;
  }
  return mode === 'CONFIRM' ? button('确认报告', report.confirm) : null;
};
