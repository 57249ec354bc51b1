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

/** Lets the user write why an item fails; the sheet stays until `submit` has saved it. */
export const writeOtherReason = (
  { abnormalMustSelectReason }: SelfCheckItem,
  submit: (reason: string) => Promise<unknown>,
) => {
  const isOptional = !abnormalMustSelectReason;
  SideBar({
    title: '其他原因',
    showCancel: false,
    showConfirm: isOptional,
    modalClose: isOptional,
    children: <OtherReason submit={submit} />,
  });
};
