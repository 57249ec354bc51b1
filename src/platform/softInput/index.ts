import { AvoidSoftInput } from 'react-native-avoid-softinput';
import type { SoftInput } from './types';

/** Who wants it now, the newest last: a screen that opens asks before the one beneath it has let go. */
const wishes: { offset: number }[] = [];

export const softInput: SoftInput = {
  avoid: (offset = 0) => {
    const wish = { offset };
    wishes.push(wish);
    AvoidSoftInput.setShouldMimicIOSBehavior(true);
    AvoidSoftInput.setEnabled(true);
    AvoidSoftInput.setAvoidOffset(offset);
    AvoidSoftInput.setShowAnimationDelay(0);
    AvoidSoftInput.setShowAnimationDuration(150);
    AvoidSoftInput.setHideAnimationDuration(150);
    AvoidSoftInput.setHideAnimationDelay(0);
    return () => {
      wishes.splice(wishes.indexOf(wish), 1);
      AvoidSoftInput.setAvoidOffset(wishes.at(-1)?.offset ?? 0);
      if (wishes.length) return;
      AvoidSoftInput.setEnabled(false);
      AvoidSoftInput.setShouldMimicIOSBehavior(false);
    };
  },
};
