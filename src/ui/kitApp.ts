export type KitApp = 'main' | 'vorta';

let current: KitApp = 'main';

/** Says which app this run draws; the app's entry calls it before anything is drawn. */
export const setKitApp = (app: KitApp) => {
  current = app;
};

/** The app whose look the kit takes. Ask while drawing or when called, not when a module loads. */
export const kitApp = () => current;
