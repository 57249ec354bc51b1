/** Whether animations can run beside the script, so that they keep moving while it is busy. */
export const hasAnimationDriver = true;
