import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import { Fragment, type PropsWithChildren, type ReactNode, useEffect, useId } from 'react';
import { create } from 'zustand';

const useSheets = create<Record<string, ReactNode>>(() => ({}));

/** Has the layer draw a sheet for as long as the caller is shown. */
export function useSheetInLayer(sheet: ReactNode) {
  const id = useId();
  useEffect(() => useSheets.setState({ [id]: sheet }), [id, sheet]);
  useEffect(() => () => useSheets.setState(({ [id]: _, ...others }) => others, true), [id]);
}

/** Draws the bottom sheets above the screens. Their package loads with the first one, not with the app. */
export function BottomSheetLayer({ children }: PropsWithChildren) {
  const sheets = Object.entries(useSheets());
  return (
    <>
      {children}
      {sheets.length > 0 && (
        <BottomSheetModalProvider>
          {sheets.map(([id, sheet]) => (
            <Fragment key={id}>{sheet}</Fragment>
          ))}
        </BottomSheetModalProvider>
      )}
    </>
  );
}
