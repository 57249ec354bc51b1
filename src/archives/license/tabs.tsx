/*
 * Draws the contents of the two tabs of the licence form, one for the licences and one for the
 * legal person. Which fields there are comes from the `fields` table: photos are placed by hand,
 * and whatever else a group has follows below them. A licence also passes its photo to a reader
 * and puts the result into the shared form through `replaceGroup`. Each tab sits in its own
 * `Page`, which offers the fields within a function that scrolls them into view.
 */
import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useCallback, useRef } from 'react';
import { Image, type ImageSourcePropType, Pressable, ScrollView, View } from 'react-native';
import businessPicture from '@/assets/images/certificates/business.png';
import foodPicture from '@/assets/images/certificates/food.png';
import idBackPicture from '@/assets/images/certificates/id-back.png';
import idBackInHandPicture from '@/assets/images/certificates/id-back-in-hand.png';
import idFrontPicture from '@/assets/images/certificates/id-front.png';
import idFrontInHandPicture from '@/assets/images/certificates/id-front-in-hand.png';
import { settings } from '@/platform/settings';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { Collapse } from '@/ui/components/collapse/Collapse';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { ScrollContext, useLicenseFields } from './FormContext';
import { ControllerRenderItemType, fields, type LicenseGroup, LicenseTabEnum } from './fields';
import { GroupField } from './GroupField';
import { readBusinessLicense, readFoodLicense } from './recognition';

const Panel = ({ title, children }: { title: string; children: ReactNode }) => (
  <Collapse
    title={title}
    titleClassName="font-semibold text-foreground"
    bodyDivider={false}
    defaultCollapse
    renderTitleExtra={(isOpen) => (
      <View className="flex-row items-center gap-1">
        <Text className="text-sm text-muted-foreground">完善信息</Text>
        <Icon name={isOpen ? 'arrowUp' : 'arrowDown'} className="size-3 fill-muted-foreground" />
      </View>
    )}
  >
    {children}
  </Collapse>
);

/** What stays in sight above a field that is scrolled to: the title of its panel, or the field before. */
const above = 64;

/**
 * Hands `scrollTo` down by context, so that a field can bring itself into view without knowing the
 * scroll view around it.
 */
function Page({ children }: { children: ReactNode }) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  // Keeps its identity between renders, as it works through refs alone; the consumers of the
  // context are therefore not drawn again on its account.
  const scrollTo = useCallback((field: View | null) => {
    // Measures against the content and not the window, so that `y` is a scroll position however
    // far the page is scrolled already. A field at 300 scrolls to 236, one at 40 to 0, since the
    // result may not be negative. A missing field or content does nothing.
    if (content.current)
      field?.measureLayout(content.current, (_, y) =>
        scroll.current?.scrollTo({ y: Math.max(y - above, 0) }),
      );
  }, []);
  return (
    <ScrollContext value={scrollTo}>
      <ScrollView
        ref={scroll}
        className="flex-1 bg-white"
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        <View ref={content}>{children}</View>
      </ScrollView>
    </ScrollContext>
  );
}

/**
 * Divides each group in two. A new written field shows up by itself through `WrittenFields`, while
 * a new photo is left out there and has to be placed in `License` or `photos`. A name that the
 * table lacks is no photo.
 */
const isPhoto = (group: LicenseGroup, name: string) =>
  fields[group][name]?.type === ControllerRenderItemType.UPLOAD;

/** What is typed of a group, in the order of the table. */
const WrittenFields = ({ group }: { group: LicenseGroup }) =>
  Object.keys(fields[group])
    .filter((name) => !isPhoto(group, name))
    .map((name) => <GroupField key={name} group={group} name={name} />);

interface LicenseProps {
  group: LicenseGroup;
  placeholder: ImageSourcePropType;
  /** Reads a photo into the values of the whole group, for as long as it is wanted. */
  recognise: (originUrl: string, isWanted: () => boolean) => Promise<object>;
  /** What is easily misread of them. */
  dates: string;
}

function License({ group, placeholder, recognise, dates }: LicenseProps) {
  const navigation = useNavigation();
  const { replaceGroup } = useLicenseFields();
  // Writes only after the reader has answered: when it rejects, the group stays as it was and no
  // dialog opens.
  const fill = async (originUrl: string) => {
    // The focus is passed as a function, so that it is asked for at the time of a retry and not
    // fixed at the start. The values are written even if the screen has lost the focus meanwhile,
    // as the form may still be there; `replaceGroup` also opens the group's fields if the form is
    // being edited.
    replaceGroup(group, await recognise(originUrl, () => navigation.isFocused()));
    // Who has left meanwhile has nothing to compare.
    if (!navigation.isFocused()) return;
    AlertDialog.Dialog({ title: '提示', description: `请仔细核对${dates}`, showCancel: false });
  };
  return (
    <>
      <GroupField
        group={group}
        name="image"
        placeholder={<Image source={placeholder} className="h-17 w-24" />}
        ocr={fill}
      />
      <WrittenFields group={group} />
    </>
  );
}

/** The two licences, whose photos fill their other fields. */
export const Qualification = () => (
  <Page>
    <Panel title="营业执照信息">
      <License
        group="qualification.businessLicense"
        placeholder={businessPicture}
        recognise={readBusinessLicense}
        dates="营业执照注册日期和有效期"
      />
    </Panel>
    <View className="h-2 bg-page" />
    <Panel title="食品经营许可证信息">
      <License
        group="qualification.foodLicense"
        placeholder={foodPicture}
        recognise={readFoodLicense}
        dates="食品经营许可证发证日期和有效期"
      />
    </Panel>
  </Page>
);

/**
 * Being a constant, it keeps its literal type and so serves both as a `LicenseGroup` and as a key
 * of `fields`.
 */
const person = 'legalPerson.legalPersonInfo';

/**
 * Each inner array is a row of photos side by side. The names have to be those of the `fields`
 * table, which supplies the captions, and the first of a row is also its key. Without an `example`
 * the link below the photo is left out.
 */
const photos: { name: string; picture: ImageSourcePropType; example?: string }[][] = [
  [
    { name: 'idCardFront', picture: idFrontPicture },
    { name: 'idCardBack', picture: idBackPicture },
  ],
  [
    {
      name: 'idCardFrontInHand',
      picture: idFrontInHandPicture,
      example: settings.ID_CARD_FRONT_IN_HAND_EXAMPLE_URL,
    },
    {
      name: 'idCardBackInHand',
      picture: idBackInHandPicture,
      example: settings.ID_CARD_BACK_IN_HAND_EXAMPLE_URL,
    },
  ],
];

/** Who answers for the shop. */
export function LegalPerson() {
  const navigation = useNavigation();
  return (
    <Page>
      <Panel title="身份信息">
        {photos.map((row) => (
          <View key={row[0]?.name} className="flex-row gap-3">
            {row.map(({ name, picture, example }) => (
              <View key={name} className="flex-1">
                <GroupField
                  group={person}
                  name={name}
                  className="aspect-[8/5]"
                  placeholder={<Image source={picture} className="h-13.5 w-21" />}
                  extra={
                    <View className="items-center gap-1">
                      <Text className="text-center text-sm text-body">{fields[person][name]?.caption}</Text>
                      {example && (
                        <Pressable
                          role="link"
                          hitSlop={8}
                          onPress={() => navigation.navigate('CertificationExample', { url: example })}
                        >
                          <Text className="text-sm text-primary">查看示例</Text>
                        </Pressable>
                      )}
                    </View>
                  }
                />
              </View>
            ))}
          </View>
        ))}
        <WrittenFields group={person} />
      </Panel>
    </Page>
  );
}

/**
 * Holds the components themselves, not drawn elements, so that whoever shows the tabs decides when
 * a `Content` is mounted. `useLicenseForm` registers the rules of both tabs beforehand, so a tab
 * that was not drawn yet is still checked.
 */
export const tabList = [
  { label: '资质信息', key: LicenseTabEnum.资质信息, Content: Qualification },
  { label: '法人信息', key: LicenseTabEnum.法人信息, Content: LegalPerson },
] as const;
