import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import type { PatrolEditorProps } from '../itemProps';
import { isRectifiedAtOnce } from '../task/itemKinds';
import { ButtonDrawer, CommonButton } from './buttons';
import { SceneRectify } from './SceneRectify';
import { failForm, passForm, rectifyForm } from './situationForms';

interface EditorProps extends PatrolEditorProps {
  failTitle: string;
  passTitle: string;
  /** Asks for the score of a fail, where it has one. */
  askScore: () => Promise<number | undefined>;
}

/** Judges a patrol item; a fail and what goes with it are explained on a form of their own. */
export function PatrolEditor({ failTitle, passTitle, askScore, ...events }: EditorProps) {
  const navigation = useNavigation();
  const { data: item } = events;
  const answer = item.data ?? {};
  const { itemJudge, itemRemark } = answer;
  const configOf = () => useSystemConfigStore.getState().config;

  const openFail = (itemScore: number) =>
    navigation.navigate(
      'TaskSituationDescription',
      failForm(item, itemScore, configOf(), events.onDisqualified),
    );
  const openPass = () =>
    navigation.navigate('TaskSituationDescription', passForm(item, configOf(), events.onQualified));

  const fail = async () => {
    const score = await askScore();
    if (score !== undefined && navigation.isFocused()) openFail(score);
  };
  const pass = () => {
    if (item.worksheetItem?.normalMustUpload) openPass();
    else events.onQualified({ itemScore: item.worksheetItem?.scoreMax });
  };

  return (
    <View className="gap-2">
      <ButtonDrawer
        hiddenChildren={
          <CommonButton look="pass" isActive={answer.hasApply === false} onPress={events.onInappropriate}>
            不适用
          </CommonButton>
        }
      >
        <CommonButton look="fail" isActive={itemJudge === false} onPress={fail}>
          {failTitle}
        </CommonButton>
        <CommonButton look="pass" isActive={itemJudge === true} onPress={pass}>
          {passTitle}
        </CommonButton>
      </ButtonDrawer>
      {typeof itemJudge === 'boolean' && (
        <Pressable
          role="button"
          className="min-h-11 justify-center rounded-md bg-panel px-3 py-2 active:opacity-80"
          onPress={() => (itemJudge ? openPass() : openFail(answer.itemScore ?? 0))}
        >
          <Text className={cn('text-sm text-body', !itemRemark && 'text-hint')}>
            {itemRemark || '请输入情况说明'}
          </Text>
        </Pressable>
      )}
      {itemJudge === false && isRectifiedAtOnce(item) && (
        <SceneRectify
          answer={answer}
          onPress={() =>
            navigation.navigate('TaskSituationDescription', rectifyForm(item, configOf(), events.onRectify))
          }
        />
      )}
    </View>
  );
}
