import { uniq } from 'es-toolkit';
import { SideBar } from '@/ui/components/sideBarSheet/SideBar';
import type { SelfCheckItem } from '../types';
import { OtherReason } from './OtherReason';

export const otherReasonRow = '其他';

/** Lets the user choose why an item fails; without an answer when they close the sheet, where they may. */
export const askReason = async ({ abnormalReasons, abnormalMustSelectReason }: SelfCheckItem) => {
  const isOptional = !abnormalMustSelectReason;
  const { value } = await SideBar({
    title: '请选择',
    buttonStyle: 'text',
    showCancel: isOptional,
    showConfirm: isOptional,
    modalClose: isOptional,
    menuItems: uniq([...(abnormalReasons ?? []), otherReasonRow]).map((name) => ({ name, value: name })),
  });
  return value;
};

/** Lets the user write why an item fails. A reason that was not saved is shown again if its sheet has been left. */
export const writeOtherReason = (
  item: SelfCheckItem,
  save: (reason: string) => Promise<unknown>,
  typed?: string,
) => {
  const isOptional = !item.abnormalMustSelectReason;
  let isLeft = false;
  const submit = async (reason: string) => {
    try {
      await save(reason);
    } catch (error) {
      if (isLeft) writeOtherReason(item, save, reason);
      throw error;
    }
  };
  SideBar({
    title: '其他原因',
    showCancel: false,
    showConfirm: isOptional,
    modalClose: isOptional,
    omModalCancel: () => {
      isLeft = true;
    },
    children: <OtherReason typed={typed} submit={submit} />,
  });
};
