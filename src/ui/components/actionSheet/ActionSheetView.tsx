import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { PopupLayer } from '../modalPopup/Popup';
import { SheetTitle } from '../popup/SheetTitle';

interface ActionSheetViewProps {
  title?: string | null;
  /** The close icon stands in the title's row, and so needs a title. */
  showRightIcon: boolean;
  onCancel: () => void;
  children?: ReactNode;
}

/** The panel of a bottom menu; its children are the rows. */
export function ActionSheetView({ title, showRightIcon, onCancel, children }: ActionSheetViewProps) {
  const { bottom } = useInsets();
  return (
    <PopupLayer show closeOnBack onClose={onCancel} className="justify-end">
      <View className="rounded-t-2xl bg-white" style={{ paddingBottom: bottom + 12 }}>
        {title ? <SheetTitle title={title} onClose={showRightIcon ? onCancel : undefined} /> : null}
        <ScrollView
          className={cn('max-h-[400px] grow-0', !title && 'mt-3')}
          showsVerticalScrollIndicator={false}
        >
          {children}
        </ScrollView>
      </View>
    </PopupLayer>
  );
}
