/** Everything about the app's screens but the screens themselves. Screens take names from `routes/names`. */
export { QVLinking } from '../routes/links';
export * from '../routes/lists';
export * from '../routes/names';
export { RootNavigator, RootStack } from './RootNavigator';
