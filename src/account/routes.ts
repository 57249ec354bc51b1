import '@/shell/routes/params';
import type { ServiceId } from '@/task/types';

declare module '@/shell/routes/params' {
  interface RouteParams {
    /** "enter" enrols a face; else the check leads on to `path`, which gets `param` unchanged. */
    Face: { type?: 'enter'; path?: string; param?: unknown } | undefined;
    FaceApprovalDetail: { taskId?: ServiceId } | undefined;
  }
}
