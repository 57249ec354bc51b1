import { Image, type ImageSourcePropType } from 'react-native';
import bronze from '@/assets/images/tier/bronze.png';
import king from '@/assets/images/tier/king.png';
import platinum from '@/assets/images/tier/platinum.png';
import silver from '@/assets/images/tier/silver.png';
import superior from '@/assets/images/tier/superior.png';
import { cn } from '@/ui/cn';
import { type AlarmLevel, AlarmLevelEnum } from './diagnosisEnums';

/** What users see of an alarm level. */
interface Tier {
  label: string;
  value: AlarmLevel;
  image: ImageSourcePropType;
}

export const newLevelList: readonly Tier[] = [
  { label: '倔强青铜', value: AlarmLevelEnum.橙色告警, image: bronze },
  { label: '秩序白银', value: AlarmLevelEnum.红色告警, image: silver },
  { label: '尊贵铂金', value: AlarmLevelEnum.黄色告警, image: platinum },
  { label: '至尊星耀', value: AlarmLevelEnum.绿色告警, image: superior },
  { label: '传奇王者', value: AlarmLevelEnum.白色告警, image: king },
];

/** The tiers of users without the newer features. */
export const levelList = newLevelList.slice(0, 3);

export const levelsOf = (isGrayUser?: boolean) => (isGrayUser ? newLevelList : levelList);

interface LevelTagProps {
  level?: string;
  isGrayUser?: boolean;
  className?: string;
}

/** The badge of a shop's tier; nothing for a level that the user's tiers don't have. */
export function LevelTag({ level, isGrayUser = false, className }: LevelTagProps) {
  const tier = levelsOf(isGrayUser).find(({ value }) => value === level);
  if (!tier) return null;
  return <Image aria-label={tier.label} source={tier.image} className={cn('h-[22px] w-[74px]', className)} />;
}
