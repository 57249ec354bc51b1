import '@/shell/routes/params';

declare module '@/shell/routes/params' {
  interface RouteParams {
    LibraryShopList: undefined;
    /** The name of the shop's folder. */
    LibraryGallery: { folderName: string };
    /** The name of the shop on view, when another one is to be chosen. */
    ShopSelected: { shopName?: string } | undefined;
    VideoScreen: { shopId: string };
  }
}
