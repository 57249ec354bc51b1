import { getStateFromPath, type LinkingOptions } from '@react-navigation/native';
import { links } from '@/platform/links';
import { resetLogin } from '../resetLogin';
import { actInCategory } from '../roles/actInCategory';
import { useAuth } from '../stores/useAuth';
import { CommonRouterTable, ShopRouterTable, SupervisorRouterTable } from './names';
import { onlyOnce } from './onlyOnce';
import type { RootParams } from './params';

export const ownScheme = 'qv-didozivur:';

const queryOf = (link: string) => {
  try {
    return new URL(link).searchParams;
  } catch {
    return new URLSearchParams();
  }
};

/** A link names the user it is meant for; for anybody else it ends the login instead of opening. */
const open = (link: string, listener: (link: string) => void) => {
  const query = queryOf(link);
  const { user, loginStatus } = useAuth.getState();
  if (!user || user.mobile !== query.get('mobile') || loginStatus !== 'login') {
    resetLogin();
    return;
  }
  actInCategory(query.get('roletype'));
  listener(link);
};

const firstLink = onlyOnce();

/** The links of the app's own scheme, each opening a screen above the tabs. */
export const QVLinking: LinkingOptions<RootParams> = {
  prefixes: [`${ownScheme}//`],
  config: {
    initialRouteName: 'Main',
    screens: {
      WebView: 'webview',
      [ShopRouterTable.TaskDetail]: 'taskdetail/:id/:workSheetId',
      [CommonRouterTable.DisinfectionTaskDetail]: 'disinfectionTaskDetail/:id/:orderType/:taskId',
      [SupervisorRouterTable.OnSiteDisinfectionTaskDetail]:
        'OnSiteDisinfectionTaskDetail/:id/:orderType/:taskId',
    },
  },
  getStateFromPath: (path, options) => {
    // Only the logged-in app has the tabs that a linked screen lies on.
    const { user, loginStatus } = useAuth.getState();
    const state = user && loginStatus === 'login' ? getStateFromPath(path, options) : undefined;
    if (!state) return undefined;
    return {
      ...state,
      routes: state.routes.map((route) => {
        // Whoever writes a link must not choose the site that may talk to the app.
        const { customUrl: _, ...params } = { customUrl: undefined, ...route.params };
        return { ...route, params };
      }),
    };
  },
  // Screens have no addresses: the library's own way fails for a screen whose whole parameter is a text.
  getPathFromState: () => '/',
  subscribe: (listener) => links.onLink((link) => open(link, listener)),
  getInitialURL: async () => firstLink(await links.initial()),
};
