import { type ClassValue, clsx } from 'clsx';
import { twMerge } from 'tailwind-merge';

/** Joins style class names; of two that set the same style property the later one wins. */
export const cn = (...classes: ClassValue[]) => twMerge(clsx(classes));
