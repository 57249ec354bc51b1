import '@/shell/routes/params';

declare module '@/shell/routes/params' {
  interface RouteParams {
    License: undefined;
    Certification: undefined;
    /** The address of a picture. */
    CertificationExample: { url: string };
  }
}
