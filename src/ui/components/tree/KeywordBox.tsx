/*
 * A search field with an icon that hands each edit to its caller; the input is given no value, so
 * resetting the caller's keyword would not empty the field.
 */
import { TextInput, View } from 'react-native';
import { Search } from '@/ui/icons/signs';

interface KeywordBoxProps {
  placeholder: string;
  onChangeText: (keyword: string) => void;
}

export const KeywordBox = ({ placeholder, onChangeText }: KeywordBoxProps) => (
  <View className="mx-4 mt-3 h-10 flex-row items-center gap-2 rounded-lg bg-black/[0.03] px-3">
    <Search width={20} height={20} color="#C9CDD4" />
    <TextInput
      aria-label={placeholder}
      className="h-full min-w-0 flex-1 p-0 text-sm text-ink outline-none"
      placeholder={placeholder}
      placeholderTextColor="#B9BEC5"
      returnKeyType="search"
      onChangeText={onChangeText}
    />
  </View>
);
