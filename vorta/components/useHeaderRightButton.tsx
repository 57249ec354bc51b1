import { useNavigation } from '@react-navigation/native';
import { type ReactElement, useLayoutEffect } from 'react';
import { Pressable } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

interface HeaderRightButton {
  title: string;
  onPress: () => void;
  /** Stands before the title; made once, as the header is drawn anew with it. */
  icon?: ReactElement;
}

export const useHeaderRightButton = ({ title, onPress, icon }: HeaderRightButton) => {
  const navigation = useNavigation();
  const press = usePersistFn(onPress);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerRight: () => (
        <Pressable
          role="button"
          hitSlop={10}
          // A phone's own header keeps this margin itself.
          className="flex-row items-center gap-1 active:opacity-80 web:mr-4"
          onPress={() => press()}
        >
          {icon}
          <Text className="text-sm text-primary">{title}</Text>
        </Pressable>
      ),
    });
  }, [navigation, title, icon, press]);
};
