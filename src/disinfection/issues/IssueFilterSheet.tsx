/*
 * Offers the rarer filters of the issue list in a popup: task type, worksheet and a keyword. Type
 * and keyword are kept in useRectification and the worksheet in useDisinfectionFilter, where the
 * choice outlasts a visit to the screen that picks it. Nothing reaches the list until a button
 * below is pressed; both then go through apply, which reports the choices and closes the popup.
 */
import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { Pressable, TextInput, View } from 'react-native';
import { actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { Button } from '@/ui/components/button/Button';
import { Popup, type PopupHandle } from '@/ui/components/formSheet/Popup';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { DisinfectionType } from '../disinfectionEnums';
import { issueTypeList } from '../disinfectionFilterOptions';
import { useDisinfectionFilter } from '../stores/useDisinfectionFilter';
import { useRectification } from '../stores/useRectification';
import type { IssueListFilter } from './issueFilter';

/**
 * An empty value counts as none and shows the placeholder in a paler colour.
 */
const Row = ({ title, value, onPress }: { title: string; value?: string; onPress: () => void }) => (
  <Pressable
    role="button"
    className="min-h-13 flex-row items-center gap-3 border-b border-rule active:opacity-60"
    onPress={onPress}
  >
    <Text>{title}</Text>
    <Text numberOfLines={1} className={`flex-1 text-right ${value ? '' : 'text-placeholder'}`}>
      {value || '请选择'}
    </Text>
    <Icon name="arrowRight" className="size-3 fill-label" />
  </Pressable>
);

type Choices = Pick<IssueListFilter, 'workSheetId' | 'disinfectionType' | 'keyWord'>;

interface IssueFilterSheetProps {
  /**
   * Owned by the parent, which opens the popup with it; here it serves to close it.
   */
  sheet: RefObject<PopupHandle | null>;
  onChange: (choices: Choices) => void;
}

/** Further filters of issues. What was chosen and not confirmed stands there at the next opening. */
export function IssueFilterSheet({ sheet, onChange }: IssueFilterSheetProps) {
  const navigation = useNavigation();
  const { run } = useRunOnce();
  const { disinfectionType, keyWord, setDisinfectionType, setKeyWord, reset } = useRectification();
  // Only the name is subscribed to, as it is all that is drawn; the id is read when the user
  // confirms.
  const worksheetName = useDisinfectionFilter((state) => state.worksheetNameFromRectification);

  const chooseType = () =>
    run(async () => {
      const { value } = await actionSheet({
        title: '任务类型',
        selectedValue: disinfectionType,
        menuItems: issueTypeList,
      });
      // Stored without a check for undefined, so a menu that returns no value clears the type.
      setDisinfectionType(value as DisinfectionType | undefined);
    });
  // All three keys are required to be present in what it is given by both callers, so a filter
  // that was lifted overwrites the old one when the parent merges.
  const apply = (choices: Choices) => {
    onChange(choices);
    sheet.current?.onClose();
  };
  // Empties both stores, then passes explicit undefined values. Calling confirm instead would send
  // the old type and keyword, since these constants still belong to the render before the reset.
  const clear = () => {
    useDisinfectionFilter.getState().clearInspectFromRectification();
    reset();
    apply({ workSheetId: undefined, disinfectionType: undefined, keyWord: undefined });
  };
  // A keyword of blanks alone counts as none. Any other is sent as typed: " a " keeps its spaces,
  // since trim only serves the test.
  const confirm = () =>
    apply({
      workSheetId: useDisinfectionFilter.getState().worksheetIdFromRectification,
      disinfectionType,
      keyWord: keyWord.trim() ? keyWord : undefined,
    });

  // The type is stored as a value and its name is looked up for the row; without a match the row
  // asks for a choice.
  return (
    <Popup
      ref={sheet}
      scrollView={false}
      isSoftView
      extraBottom={
        <View className="flex-row gap-3 px-4 pt-4">
          <Button variant="outline" className="flex-1" onPress={clear}>
            <Text>重置</Text>
          </Button>
          <Button className="flex-1" onPress={confirm}>
            <Text>确定</Text>
          </Button>
        </View>
      }
    >
      <Row
        title="任务类型"
        value={issueTypeList.find(({ value }) => value === disinfectionType)?.name}
        onPress={chooseType}
      />
      <Row
        title="检查表"
        value={worksheetName}
        onPress={() =>
          navigation.navigate('DisinfectionReportFilter', {
            type: 'worksheetFromRectification',
            isDisinfectionPlanType: true,
          })
        }
      />
      <View className="min-h-13 flex-row items-center gap-3">
        <Text>问题项名称</Text>
        <TextInput
          aria-label="问题项名称"
          className="h-11 min-w-0 flex-1 p-0 text-right text-base text-foreground"
          placeholder="请输入"
          placeholderTextColor="#B8B8B8"
          value={keyWord}
          onChangeText={setKeyWord}
        />
      </View>
    </Popup>
  );
}
