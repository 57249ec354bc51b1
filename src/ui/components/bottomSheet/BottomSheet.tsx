import { BottomSheetModal, type BottomSheetModalProps, BottomSheetView } from '@gorhom/bottom-sheet';
import { useFocusEffect } from '@react-navigation/native';
import { type PropsWithChildren, type Ref, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { softInput } from '@/platform/softInput';
import { useInsets } from '@/ui/hooks/useInsets';
import { useSheetInLayer } from './BottomSheetLayer';

interface BottomSheetProps extends PropsWithChildren<Omit<BottomSheetModalProps, 'children'>> {
  ref?: Ref<BottomSheetModal>;
}

/** Takes the touches around the sheet, and does nothing with them. */
const Backdrop = () => <View style={[StyleSheet.absoluteFill, { backgroundColor: 'rgba(0, 0, 0, 0.75)' }]} />;

/** The platform's bottom sheet as the app uses it: as high as its content, and closed by its owner only. */
export function BottomSheet({ ref, children, ...props }: BottomSheetProps) {
  const { left, right, bottom } = useInsets();
  useFocusEffect(useCallback(() => softInput.avoid(70), []));
  useSheetInLayer(
    <View style={{ paddingLeft: left, paddingRight: right }}>
      <BottomSheetModal
        ref={ref}
        index={0}
        enableDismissOnClose
        enableDynamicSizing
        enablePanDownToClose={false}
        stackBehavior="replace"
        backdropComponent={Backdrop}
        {...props}
      >
        <BottomSheetView>
          <View
            className="items-center bg-white"
            style={{ paddingLeft: left, paddingRight: right, paddingBottom: bottom }}
          >
            {children}
          </View>
        </BottomSheetView>
      </BottomSheetModal>
    </View>,
  );
  return null;
}
