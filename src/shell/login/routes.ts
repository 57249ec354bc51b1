/** The routes of the login stack and what they are opened with. */
export type AuthParams = {
  Login: undefined;
  ForgetPassword: undefined;
  WebView: { customUrl: string };
};
