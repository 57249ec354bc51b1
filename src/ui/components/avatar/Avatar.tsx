/*
 * Dresses the avatar primitive's pieces in the app's classes and joins them into one component
 * with `Image` and `Fallback` attached. The root is a circle of 40 units that clips its content;
 * image and fallback each fill it, so either can stand in the same place. Which one shows is left
 * to the primitive.
 */
import * as AvatarPrimitive from '@rn-primitives/avatar';
import { type ComponentProps, memo } from 'react';
import { cn } from '@/ui/cn';
import { attachPropertiesToComponent } from '@/ui/kitUtils';

const AvatarRoot = memo(function Avatar({
  className,
  ...props
}: ComponentProps<typeof AvatarPrimitive.Root>) {
  return (
    <AvatarPrimitive.Root
      className={cn('relative flex h-10 w-10 shrink-0 overflow-hidden rounded-full', className)}
      {...props}
    />
  );
});
// `memo` returns a wrapper object, so the name shown in developer tools is set on that.
AvatarRoot.displayName = AvatarPrimitive.Root.displayName;

function AvatarImage({ className, ...props }: ComponentProps<typeof AvatarPrimitive.Image>) {
  return <AvatarPrimitive.Image className={cn('aspect-square h-full w-full', className)} {...props} />;
}
AvatarImage.displayName = AvatarPrimitive.Image.displayName;

function AvatarFallback({ className, ...props }: ComponentProps<typeof AvatarPrimitive.Fallback>) {
  return (
    <AvatarPrimitive.Fallback
      className={cn('flex h-full w-full items-center justify-center rounded-full bg-muted', className)}
      {...props}
    />
  );
}
AvatarFallback.displayName = AvatarPrimitive.Fallback.displayName;

/** A round picture, and what stands in its place until it has loaded. */
export const Avatar = attachPropertiesToComponent(AvatarRoot, {
  Image: AvatarImage,
  Fallback: AvatarFallback,
});
