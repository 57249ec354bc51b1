import { uniq } from 'es-toolkit';
import type { SelfCheckItem } from '@/task/types';
import { OtherReason } from '@/task/worksheet/OtherReason';
import { SideBar } from '@/ui/components/sideBarSheet/SideBar';

const otherReasonRow = '其他';

/** Lets the user write why an item fails; without an answer when they close the sheet. */
const writeReason = (isOptional: boolean) =>
  new Promise<string | undefined>((resolve) => {
    SideBar<string>({
      title: '其他原因',
      showCancel: false,
      showConfirm: isOptional,
      modalClose: isOptional,
      children: <OtherReason />,
      onModalConfirm: resolve,
      omModalCancel: () => resolve(undefined),
    });
  });

/** Asks why an item fails; without an answer when the user closes the sheet, where they may. */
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
  if (value !== otherReasonRow) return value ? { reasons: [value] } : undefined;
  const otherReason = await writeReason(isOptional);
  return otherReason ? { otherReason } : undefined;
};
