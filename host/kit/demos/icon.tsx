/*
 * Lays out the icon sets in grids of four to a row, each drawing above its name. The first sheet
 * shows how class names change colour, size, stroke and rotation; the rest walk through whole
 * collections, so an icon added to one of them appears here without a change. Two collections are
 * iterated as pairs of file name and component, while the last one is read from the exports of a
 * module, whose names serve as labels.
 */
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { appIcons } from '@/ui/icons/appIcons';
import * as icons from '@/ui/icons/icons';
import { vortaIcons } from '@/ui/icons/vortaIcons';
import type { Demo } from '..';

/** The icons made for dark ground. */
const pale = /^(DoubleLeft|Play|Pause|Poweroff|Sound|Mute|Fullscreen|NonFullScreen|RollBack|RightRollBack)$/;

/**
 * The dark variant puts a grey ground behind the drawing, without which a white icon could not be
 * seen on the page. Each cell takes a quarter of the row.
 */
function Cell({ name, dark, children }: { name: string; dark?: boolean; children: ReactNode }) {
  return (
    <View className="w-1/4 items-center gap-1 p-1">
      <View
        className={dark ? 'h-12 items-center justify-center bg-neutral-700 px-2' : 'min-h-12 justify-center'}
      >
        {children}
      </View>
      <Text className="text-center text-[9px] text-muted-foreground">{name}</Text>
    </View>
  );
}

/**
 * Strips both ends of a file name, './arrow.svg' becoming 'arrow'. The g flag is needed, since
 * without it only the first match, the leading './', would go.
 */
const plainName = (file: string) => file.replace(/^\.\/|\.svg$/g, '');

function Sheet({ title, children }: { title: string; children: ReactNode }) {
  return (
    <>
      <Text className="bg-muted p-2">{title}</Text>
      <View className="flex-row flex-wrap">{children}</View>
    </>
  );
}

export const demo: Demo = {
  title: '图标 Icon, AppIcon, icons',
  // Drawings whose file name contains fail or success get a white fill and the others a near-black
  // one. In the last sheet the ground depends on the export name, and the pattern is anchored at
  // both ends, so Play matches but a longer name that merely starts with Play does not.
  draw: () => (
    <ScrollView>
      <Sheet title="颜色与大小">
        <Cell name="size-3 fill-white" dark>
          <Icon name="arrowDown" className="size-3 fill-white" />
        </Cell>
        <Cell name="size-8 fill-primary">
          <Icon name="location" className="size-8 fill-primary" />
        </Cell>
        <Cell name="stroke-danger stroke-3">
          <AppIcon name="check" className="stroke-danger stroke-3" />
        </Cell>
        <Cell name="rotate-90">
          <AppIcon name="arrow-left" className="size-6 rotate-90" />
        </Cell>
      </Sheet>
      <Sheet title="按名称 Icon">
        {[...appIcons].map(([file, Drawing]) => (
          <Cell key={file} name={plainName(file)}>
            <Drawing />
          </Cell>
        ))}
      </Sheet>
      <Sheet title="维修应用 Icon">
        {[...vortaIcons].map(([file, Drawing]) => (
          <Cell key={file} name={plainName(file)}>
            <Drawing fill={/fail|success/.test(file) ? '#FFF' : '#141414'} />
          </Cell>
        ))}
      </Sheet>
      <Sheet title="图标组件 icons">
        {Object.entries(icons).map(([name, Drawing]) => (
          <Cell key={name} name={name} dark={pale.test(name)}>
            <Drawing />
          </Cell>
        ))}
      </Sheet>
    </ScrollView>
  ),
};
