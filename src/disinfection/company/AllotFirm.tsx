/*
 * Lets the user pick one disinfection company from a searchable list and gives it the task named
 * in the screen's parameters. The loaded companies are filtered in memory by a debounced keyword.
 * The chosen id is kept apart from that filter, so a search that hides the chosen company does not
 * undo the choice. Submitting hands the id to assign, and the exported screen is the list wrapped
 * in a permission check.
 */
import { useState } from 'react';
import { FlatList, Pressable, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { ScreenFooter } from '@/components/ScreenFooter';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import { disinfectionPermission } from '@/shell/routes/permissions/permissionEnums';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Empty } from '@/ui/components/empty/Empty';
import { Input } from '@/ui/components/input/Input';
import { RadioGroup } from '@/ui/components/radioGroup/RadioGroupItem';
import { Text } from '@/ui/components/text/Text';
import useDebounce, { lastOfBurst } from '@/ui/hooks/useDebounce';
import { useListStart } from '@/ui/hooks/useListStart';
import { Search } from '@/ui/icons/signs';
import { useDisinfectionFirms } from '../disinfectionApi';
import { TickItem } from '../TickRow';
import type { DisinfectionCompany } from '../types';
import { useAssignment } from './useAssignment';

interface CompanyRowProps {
  company: DisinfectionCompany;
  isChosen: boolean;
  onPress: (id: string) => void;
}

/**
 * The whole row takes the press, and accessible is off so that a screen reader can reach the
 * TickItem inside. Ids are turned into strings here and in the comparison with the chosen one,
 * since a number 2 from the service would never equal a chosen '2'.
 */
const CompanyRow = ({ company: { id, name = '' }, isChosen, onPress }: CompanyRowProps) => (
  <Pressable
    accessible={false}
    className="min-h-12 flex-row items-center gap-3 border-b border-rule bg-white px-4 py-2 active:bg-page"
    onPress={() => onPress(String(id))}
  >
    <Text className="flex-1 text-base text-heading">{name}</Text>
    <TickItem value={String(id)} label={name} isChosen={isChosen} />
  </Pressable>
);

/** Where brand staff gives a task to a disinfection company. */
function CompanyChoice() {
  const { id: taskId } = useScreenParams<'AllotDisinfectionFirm'>();
  const { data: companies = [], isFetching, isLoading, isLoadingError, refetch } = useDisinfectionFirms();
  const { isBusy, assign } = useAssignment(taskId);
  // Undefined until a company is picked. The submit button stays enabled then, and assign receives
  // the undefined value, upon which the user is asked to choose a company.
  const [chosen, setChosen] = useState<string>();
  const [keyword, setKeyword] = useState('');
  // The input is given no value from state, so typed text shows at once while the keyword, and
  // with it the filtering, follows through the debounce.
  const search = useDebounce(setKeyword, 500, lastOfBurst);

  // Must stay above the early return below, because hooks have to run in the same order on each
  // render.
  const list = useListStart(keyword);
  // True only when the first load failed. A later failed refresh keeps the companies already
  // there, and the user's choice with them.
  if (isLoadingError) {
    return <LoadFailure reason="消杀公司加载失败" isLoading={isFetching} onReload={refetch} />;
  }
  // Spaces around the keyword are ignored, so ' 洁 ' finds 洁安. An empty keyword matches each
  // company, also one without a name, which disappears as soon as something is searched for.
  const shown = companies.filter(({ name = '' }) => name.includes(keyword.trim()));
  return (
    <View className="flex-1 bg-page">
      <View className="bg-white px-4 pb-2">
        <Input
          allowClear
          icon={<Search width={14} height={14} color="#C9CDD4" />}
          placeholder="搜索消杀公司"
          onChangeText={search}
        />
      </View>
      <RadioGroup className="flex-1" value={chosen} onValueChange={setChosen}>
        <FlatList
          ref={list}
          data={shown}
          keyExtractor={({ id }) => String(id)}
          keyboardShouldPersistTaps="handled"
          renderItem={({ item }) => (
            <CompanyRow company={item} isChosen={String(item.id) === chosen} onPress={setChosen} />
          )}
          extraData={chosen}
          ListFooterComponent={
            isFetching && (isLoading || shown.length) ? (
              <Text className="py-4 text-center text-sm text-hint">加载中～</Text>
            ) : null
          }
          ListEmptyComponent={isLoading ? null : <Empty text="暂无数据" />}
        />
      </RadioGroup>
      <ScreenFooter>
        <SubmitButton className="flex-1" title="提交" isBusy={isBusy} onPress={() => assign(chosen)} />
      </ScreenFooter>
    </View>
  );
}

export const AllotFirm = WrapAuthorization(
  CompanyChoice,
  disinfectionPermission.TaskPermissionEnum.分配,
  true,
);
