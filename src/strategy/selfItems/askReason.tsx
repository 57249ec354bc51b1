import { uniq } from 'es-toolkit';
import { OtherReason } from '@/task/worksheet/OtherReason';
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

/** Asks why an item fails. Who turns the question down, where they may, changes no reason. */
export const askReason = async (reasons: string[], isRequired = false): Promise<CheckItemAnswer> => {
  if (!reasons.length) return { itemReason: undefined, itemOtherReason: undefined };
  const { value } = await SideBar({
    title: '请选择',
    buttonStyle: 'text',
    showCancel: !isRequired,
    showConfirm: false,
    modalClose: !isRequired,
    menuItems: uniq([...reasons, other]).map((name) => ({ name, value: name })),
  });
  if (!value) return {};
  if (value !== other) return { itemReason: [value], itemOtherReason: undefined };
  return { itemReason: [other], itemOtherReason: (await showPopupInput({ showClose: !isRequired })) ?? null };
};
