/*
 * Renders the part of a form that settles how a failed item is put right. RectificationFields
 * takes the form from the context, so it has to stand inside a FormProvider, and the two answers
 * it watches decide whether ShopFields and LoopFields are mounted. The answers live in the form
 * and not in these components: a field that leaves the screen keeps its value there.
 */
import { View } from 'react-native';
import { Filed, useFormContext } from '@/components/formFields';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { type UserBase, useAllUserBase } from '@/task/taskApi/taskCenterApi';
import {
  StrategyRectificationLoopTypeCN,
  StrategyRectificationMethodCN,
} from '@/task/vocabulary/strategyTaskEnums';
import { Cell } from '@/ui/components/cell/Cell';
import { useLoadAtPress } from '@/ui/hooks/useLoadAtPress';

/**
 * The second value is compared by its text in RectificationFields to hide the shop's fields, so
 * the two have to change together.
 */
const methods = [
  { label: StrategyRectificationMethodCN.SHOP_ISSUE, value: 'SELECT_SHOP_ISSUE' },
  { label: StrategyRectificationMethodCN.AT_ONCE_ISSUE, value: 'SELECT_AT_ONCE_ISSUE' },
];

/**
 * Numbers, not booleans or strings: the loop fields appear on a strict comparison with 1.
 */
const repetitions = [
  { label: '不需要', value: 0 },
  { label: '需要', value: 1 },
];

/**
 * The picker's values are the keys of the same map in which LoopFields looks up the text of the
 * chosen one.
 */
const loops = Object.entries(StrategyRectificationLoopTypeCN).map(([value, label]) => ({ value, label }));

/** 0 is a choice too, for which "required" would ask again. */
const chosen = (message: string) => ({
  required: { value: true, message },
  // This check refuses undefined and null alone, so the 0 of "不需要" gets true and passes.
  validate: (value: unknown) => (value === undefined || value === null ? message : true),
});

const optionOf = ({ userId, nickname = '' }: UserBase) => ({ label: nickname, value: userId });

const Line = () => <View className="h-px bg-rule" />;

/** Until when the shop has to put it right, and who hears of it. */
const ShopFields = () => {
  // Called by the selector's loadOptions below. When it brings no people, the optional chain hands
  // on undefined instead of failing at map.
  const loadPeople = useLoadAtPress(useAllUserBase());
  // NaN while the configuration or this entry is missing; the next step replaces that, and a 0,
  // with 30.
  const longest = useSystemConfigStore(({ config }) =>
    Number(config?.IN_STORE_INSPECTION_NOT_QUALIFIED_ISSUE_ITEM_DEFAULT_DEADLINE),
  );
  // Counts from 1, as a limit of 0 days is not offered: a setting of 7 gives the choices 1 to 7.
  const days = Array.from({ length: longest || 30 }, (_, index) => ({ label: index + 1, value: index + 1 }));
  return (
    <>
      <Filed.Picker
        name="reformLimit"
        label="整改期限"
        rightUnit="天"
        picker={{ title: '整改期限', columns: days }}
      />
      <Line />
      <Cell
        size="small"
        title="跟进人"
        titleClassName="font-medium text-foreground"
        desc="门店所有员工"
        descClassName="text-label"
      />
      <Line />
      <Filed.Selector
        name="copyUserIds"
        label="抄送人"
        lefUnit="已选择"
        rightUnit="个"
        selectorOption={{ title: '抄送人名称', multiple: true, search: true, options: [] }}
        loadOptions={async () => (await loadPeople())?.map(optionOf)}
      />
    </>
  );
};

const LoopFields = () => {
  const { form } = useFormContext();
  // Watched so that the shown text follows the picker. Before a choice the lookup finds nothing
  // and the text is empty.
  const loopRectifyType: string = form.watch('loopRectifyType');
  return (
    <>
      <Line />
      <Filed.Picker
        name="loopRectifyType"
        label="循环整改频次"
        formatValue={StrategyRectificationLoopTypeCN[loopRectifyType] ?? ''}
        picker={{ title: '循环整改频次', columns: loops }}
        rules={chosen('请选择循环整改频次')}
      />
      <Line />
      <Filed.DatePicker
        name="loopEndTime"
        label="截止时间"
        dateFormat="YYYY-MM-DD"
        datePicker={{ title: '截止时间', mode: 'Y-D' }}
        rules={chosen('请选择截止时间')}
      />
    </>
  );
};

/** How a failed item is put right; the way is offered where the inspector has the choice. */
export function RectificationFields({ hasMethods }: { hasMethods: boolean }) {
  const { form } = useFormContext();
  // The values come in the order of the names.
  const [issueType, isLoopRectify] = form.watch(['issueType', 'isLoopRectify']);
  const isLoop = isLoopRectify === 1;
  // Also true while nothing is chosen, so the deadline is shown from the start and whenever the
  // way is not offered at all.
  const isForShop = issueType !== 'SELECT_AT_ONCE_ISSUE';
  return (
    <>
      {hasMethods && (
        <View className="gap-4 bg-white px-3 py-4">
          <Filed.Checkbox
            name="issueType"
            label="整改方式"
            checkboxProps={{ options: methods, deselect: false }}
            rules={chosen('请选择整改方式')}
          />
          <Line />
          <Filed.Checkbox
            name="isLoopRectify"
            label="是否需要循环整改"
            checkboxProps={{ options: repetitions, deselect: false }}
            rules={chosen('请选择是否需要循环整改')}
          />
        </View>
      )}
      {(isForShop || isLoop) && (
        <View className="bg-white px-3 py-1">
          {isForShop && <ShopFields />}
          {isLoop && <LoopFields />}
        </View>
      )}
    </>
  );
}
