/*
 * Shows who a disinfection company is, where it works, its documents and the state of the
 * cooperation. The id comes from the screen's parameters; without one an empty notice appears and
 * nothing is requested. With one, a single query joins two requests, and RecordGate hands the
 * joined result to the archive. The areas and shops are shortened to a line each, and a press
 * passes the full list on to the Jurisdiction screen.
 */
import { useNavigation } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { type ReactNode, useMemo } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { RecordGate } from '@/components/RecordGate';
import { Uploader } from '@/components/Uploader';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import type { ServiceId } from '@/task/types';
import { cn } from '@/ui/cn';
import { Ellipsis } from '@/ui/components/ellipsis/Ellipsis';
import { Empty } from '@/ui/components/empty/Empty';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { getDisinfectionFirmDetail, getDisinfectionFirmServiceScope } from '../disinfectionApi';
import type { DisinfectionCompanyArchive, DisinfectionServiceScope, JurisdictionEntry } from '../types';

const useArchive = (id: ServiceId) =>
  useQuery({
    queryKey: ['disinfectionFirmDetail', id],
    // The id is part of the query key, so another company gets its own cache entry and never the
    // data of the one before.
    queryFn: async () => {
      // Both requests run at once, and if either fails the whole query fails, so no archive is
      // shown with half its facts.
      const [company, scope] = await Promise.all([
        getDisinfectionFirmDetail({ id }),
        getDisinfectionFirmServiceScope({ id }),
      ]);
      // An answer of null becomes an empty object, which the destructuring and spreading further
      // down rely on; its rows are then simply blank.
      return { company: company ?? {}, scope: scope ?? {} };
    },
  });

const row = 'border-b border-rule py-3';

const Row = ({ label, children }: { label: string; children: ReactNode }) => (
  <View className={cn(row, 'flex-row gap-4')}>
    <Text className="text-sm text-hint">{label}</Text>
    <Text className="flex-1 text-right text-sm text-heading">{children}</Text>
  </View>
);

const Section = ({ label, children }: { label: string; children: ReactNode }) => (
  <View className={cn(row, 'gap-3')}>
    <Text className="text-sm text-hint">{label}</Text>
    {children}
  </View>
);

interface ScopeBoxProps {
  label: string;
  /**
   * May be only the first part of the full list, which is why the total comes as a separate text.
   */
  entries: JurisdictionEntry[];
  /** Stands after the names once they need more than a line. */
  total: string;
  onPress: () => void;
}

const ScopeBox = ({ label, entries, total, onPress }: ScopeBoxProps) => (
  <Pressable
    role="button"
    aria-label={label}
    className="min-h-11 flex-row items-center gap-2 rounded-lg bg-panel px-3 active:opacity-60"
    onPress={onPress}
  >
    <Ellipsis text={entries.map(({ name }) => name).join('，')} overflowedText={total} />
    <Icon name="chevron-small-right" />
  </Pressable>
);

/** More names than a line holds need not be drawn. */
const shownShops = 10;

/**
 * With 25 shops the box joins the names of the first 10, its total says 等25个门店, and the press
 * passes on all 25. The conditions end in null because a bare length of 0 would be drawn as text
 * outside a Text, which React Native does not allow.
 */
const Scope = ({ groupList, shopList }: DisinfectionServiceScope) => {
  const navigation = useNavigation();
  return (
    <Section label="消杀区域/门店">
      {groupList?.length ? (
        <ScopeBox
          label="消杀区域"
          entries={groupList}
          total={`等${groupList.length}个组织`}
          onPress={() => navigation.navigate('Jurisdiction', { type: 'Organization', list: groupList })}
        />
      ) : null}
      {shopList?.length ? (
        <ScopeBox
          label="消杀门店"
          entries={shopList.slice(0, shownShops)}
          total={`等${shopList.length}个门店`}
          onPress={() => navigation.navigate('Jurisdiction', { type: 'Shop', list: shopList })}
        />
      ) : null}
    </Section>
  );
};

/**
 * A status without an entry here, or none at all, falls through to 合作未通过 where it is drawn.
 */
const states: Record<string, string | undefined> = { NORMAL: '合作正常', PAUSE: '合作暂停' };

interface ArchiveProps {
  company: DisinfectionCompanyArchive;
  scope: DisinfectionServiceScope;
}

function Archive({ company, scope }: ArchiveProps) {
  const { name, address, managerName, managerPhone, urlList, status = '' } = company;
  // Keeps the same array between renders while urlList is unchanged, so the preview is not handed
  // a new list each time.
  const documents = useMemo(() => urlList?.map((fileUrl) => ({ fileUrl, type: 'image' })), [urlList]);
  return (
    <ScrollView className="bg-white" contentContainerClassName="px-4 pb-8">
      <Row label="公司名称">{name}</Row>
      <Row label="公司地址">{address}</Row>
      <Row label="业务负责人">{managerName}</Row>
      <Row label="手机号码">{managerPhone}</Row>
      <Scope {...scope} />
      <Section label="附件材料">
        <Uploader.Preview list={documents} />
      </Section>
      <Row label="服务状态">
        <Text className={cn('text-sm', status === 'NORMAL' ? 'text-grass' : 'text-black/25')}>
          {states[status] ?? '合作未通过'}
        </Text>
      </Row>
    </ScrollView>
  );
}

/**
 * Separate from the screen so that the query hook runs only once an id is known.
 */
function StoredArchive({ id }: { id: ServiceId }) {
  return (
    <RecordGate query={useArchive(id)} failure="公司档案加载失败">
      {(archive) => <Archive {...archive} />}
    </RecordGate>
  );
}

/** Who a disinfection company is and where it works. */
export function ArchivesIndex() {
  const { id } = useScreenParams<'Archives'>();
  // Compared with undefined and null instead of tested for truth, so an id of 0 would still be
  // looked up.
  if (id === undefined || id === null)
    return <Empty className="flex-1 justify-start bg-white" text="暂无数据" />;
  return <StoredArchive id={id} />;
}
