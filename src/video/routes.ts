import '@/shell/routes/params';

declare module '@/shell/routes/params' {
  interface RouteParams {
    LibraryShopList: undefined;
    /** The name of the shop's folder. */
    LibraryGallery: { folderName: string };
  }
}
