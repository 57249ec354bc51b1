import { QueryClientProvider } from '@tanstack/react-query';
import { cloneElement, type ReactElement, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { createQueryClient } from '@/ui/queryClient';
import type { MenuItem } from '../actionSheet/ActionSheetListItem';
import { type ModalPopupProps, PopupLayer } from '../modalPopup/Popup';
import { type SheetControlsProps, SheetFoot, SheetHeader } from './SheetControls';
import { SideBarSheetListItem } from './SideBarSheetListItem';

/** What the sheet adds to the properties of its content. */
export interface SheetContentProps<Value = unknown> {
  /** Closes the sheet as confirmed. */
  onConfirm?: (value?: Value) => void;
  /** Closes the sheet as cancelled. */
  onCancel?: () => void;
}

export interface SheetLook extends SheetControlsProps, Pick<ModalPopupProps, 'modalClose' | 'animation'> {
  position?: keyof typeof places;
  /** Shown while there is no menu. */
  children?: ReactElement;
  /** Which of the header and the foot are drawn; any other text draws neither. */
  operationMode?: 'header' | 'foot' | 'all' | (string & {});
  showHeader?: boolean;
  scrollEnable?: boolean;
  selectedValue?: string;
  menuItems?: readonly MenuItem[];
}

export interface SideBarSheetProps<Value> extends SheetLook, SheetContentProps<Value> {
  /** Told of a press on a menu row. */
  onItemSelected?: (value: string) => void;
  showPrefix?: boolean;
}

interface Place {
  /** Where it slides in from. */
  from: 'bottom' | 'top' | 'left' | 'right';
  /** Lays out the screen around the panel. */
  screen: string;
  corners?: string;
  /** The edges of the screen that the panel touches, whose bars it keeps free. */
  edges: readonly ('top' | 'bottom')[];
}

const places = {
  bottom: { from: 'bottom', screen: 'justify-end', corners: 'rounded-t-2xl', edges: ['bottom'] },
  top: { from: 'top', screen: 'justify-start', edges: ['top'] },
  left: { from: 'left', screen: 'flex-row justify-start', edges: ['top', 'bottom'] },
  right: {
    from: 'right',
    screen: 'flex-row justify-end',
    corners: 'rounded-l-2xl',
    edges: ['top', 'bottom'],
  },
  full: { from: 'bottom', screen: 'justify-start', edges: ['top', 'bottom'] },
  '': { from: 'top', screen: 'justify-start', corners: 'rounded-t-2xl', edges: ['top'] },
} satisfies Record<string, Place>;

/** A panel along an edge of the screen with a menu or any other content. */
export function SideBarSheet<Value>({
  position = 'bottom',
  children,
  operationMode = 'header',
  showHeader = true,
  scrollEnable = true,
  selectedValue = '',
  menuItems = [],
  modalClose = true,
  animation = 'slide',
  onConfirm,
  onCancel,
  onItemSelected,
  showPrefix,
  ...controls
}: SideBarSheetProps<Value>) {
  const [isVisible, setVisible] = useState(true);
  // The sheet stands outside the app's providers.
  const [queryClient] = useState(createQueryClient);
  const window = useWindowDimensions();
  const insets = useInsets();

  const { from, screen, corners, edges }: Place = places[position];
  const isSide = from === 'left' || from === 'right';
  const spaces = {
    paddingTop: edges.includes('top') ? insets.top : 0,
    paddingBottom: edges.includes('bottom') ? insets.bottom : 0,
    // On a low screen a long menu would reach under the status bar and leave nothing to tap beside it.
    marginTop: position === 'bottom' ? insets.top + 24 : 0,
  };

  const confirm = (value?: Value) => {
    setVisible(false);
    onConfirm?.(value);
  };
  const cancel = () => {
    setVisible(false);
    onCancel?.();
  };

  const added: SheetContentProps<Value> = { onConfirm: confirm, onCancel: cancel };
  const content =
    menuItems.length > 0
      ? menuItems.map((item) => (
          <SideBarSheetListItem
            key={`${item.value} ${item.name}`}
            name={item.name}
            value={item.value}
            checked={item.value === selectedValue}
            showPrefix={showPrefix}
            onPress={onItemSelected}
          />
        ))
      : children && cloneElement(children, added);
  const body = {
    className: isSide ? 'flex-1' : 'shrink grow-0',
    style: position === 'full' ? { height: window.height - 40 } : !isSide && { maxHeight: 600 },
  };

  return (
    <QueryClientProvider client={queryClient}>
      <KeyboardAvoidingView behavior="height" style={StyleSheet.absoluteFill} pointerEvents="box-none">
        <PopupLayer
          show={isVisible}
          onClose={cancel}
          modalClose={modalClose}
          animation={animation}
          from={from}
          closeOnBack
          className={screen}
        >
          <View
            className={cn('bg-white', isSide ? 'flex-1' : 'shrink', corners)}
            style={[spaces, isSide && { width: window.width * 0.8 }]}
          >
            {showHeader && (operationMode === 'header' || operationMode === 'all') && (
              <SheetHeader {...controls} onCancel={cancel} />
            )}
            {scrollEnable ? (
              <ScrollView {...body} showsVerticalScrollIndicator={false} keyboardShouldPersistTaps="handled">
                {content}
              </ScrollView>
            ) : (
              <View {...body}>{content}</View>
            )}
            {(operationMode === 'foot' || operationMode === 'all') && (
              <SheetFoot {...controls} onCancel={cancel} onConfirm={() => confirm()} />
            )}
          </View>
        </PopupLayer>
      </KeyboardAvoidingView>
    </QueryClientProvider>
  );
}
