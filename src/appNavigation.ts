/** Everything about the app's screens but the screens themselves. Screens take names from `routes/names`. */
export * from './routes';
export { RootNavigator, RootStack } from './shell/navigation/RootNavigator';
export { QVLinking } from './shell/routes/links';
export * from './shell/routes/names';
