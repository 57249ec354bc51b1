import { kitApp } from '@/ui/kitApp';
import { AppIcon } from '../appIcon/AppIcon';
import { Icon } from '../icon/Icon';

const names = {
  back: { main: 'arrow-left', vorta: 'vorta-arrow-left' },
  close: { main: 'close-solid', vorta: 'vorta-x' },
};

/** The icons of a header: black in the main app, in their own colours in the repair app. */
export const HeaderIcon = ({ type }: { type: keyof typeof names }) =>
  kitApp() === 'vorta' ? (
    <Icon name={names[type].vorta} className="size-4" />
  ) : (
    <AppIcon name={names[type].main} className="size-4 fill-black" />
  );
