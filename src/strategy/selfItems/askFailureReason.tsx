import { uniq } from 'es-toolkit';
import { OtherReason } from '@/task/worksheet/OtherReason';
import { ActionSheet } from '@/ui/components/sheet/ActionSheet';
import { SideBar } from '@/ui/components/sideBarSheet/SideBar';
import type { CheckItemAnswer } from '../task/records';

const other = '其他';

/** Lets the user write a reason; without one when they close the panel, where they may. */
export const showPopupInput = ({ showClose }: { showClose: boolean }) =>
  new Promise<string | undefined>((resolve) => {
    SideBar<string>({
      title: '请填写其他原因',
      showCancel: showClose,
      showConfirm: false,
      modalClose: false,
      children: <OtherReason placeholder="请填写其他原因，最多140字" maxLength={140} />,
      onModalConfirm: resolve,
      omModalCancel: () => resolve(undefined),
    });
  });

/**
 * Asks why an item fails. Who turns the question down, where they may, changes no reason. Fails when it ends without an
 * answer, as with the task.
 */
export const askFailureReason = async (reasons: string[], isRequired = false): Promise<CheckItemAnswer> => {
  if (!reasons.length) return { itemReason: undefined, itemOtherReason: undefined };
  const actions = uniq([...reasons, other]);
  const cancelText = isRequired ? undefined : '取消';
  let isCancelled = false;
  const chosen = await ActionSheet.Instance({
    actions,
    cancelText,
    onResponse: (...[action]) => {
      isCancelled = action === 'cancel';
    },
  }).catch((error) => {
    if (!isCancelled) throw error;
  });
  if (!chosen) return {};
  const { name } = chosen.item;
  if (name !== other) return { itemReason: [name], itemOtherReason: undefined };
  const text = await showPopupInput({ showClose: !isRequired });
  if (isRequired && !text) throw new Error('没有填写原因');
  return { itemReason: [other], itemOtherReason: text ?? null };
};
