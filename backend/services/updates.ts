/*
 * Answers whether an app should update, for the installed package and for hot updates. Both routes
 * read the shared offers object on each request, so a change to it takes effect at once.
 */
import { give, originOf, query, service } from '../service';

export const routes = service();

/** What is offered of each app; the developer's page changes it. */
export const offers = {
  package: '无' as Offer,
  store: '无' as Offer,
  repair: '无' as Offer,
};

/**
 * The Offer type is derived from this tuple, so a new kind of offer is added here.
 */
export const offerNames = ['无', '可选', '强制'] as const;
export type Offer = (typeof offerNames)[number];

export const offeredApps = { package: '安装包', store: '运营通热更新', repair: '报修热更新' };

const version = '1.1.0';

routes.get('/update/api/b/application/version/check', (c) => {
  const { appVersion } = query(c, 'appVersion', 'appId');
  const offer = offers.package;
  // A phone that already runs 1.1.0 isn't prompted, whatever is offered.
  return give(c, {
    promptUpgrade: offer !== '无' && appVersion !== version,
    forceUpgrade: offer === '强制',
    url: `${originOf(c)}/download/${version}.apk`,
    version,
    versionDesc: '1. 任务照片上传更稳定\n2. 弱网下答案不再丢失\n3. 修复已知问题',
  });
});

/** Deployments are named after their app and the phone's system: "store-android". */
routes.get('/update/hot-update', (c) => {
  const { deploymentKey } = query(c, 'deploymentKey');
  // An app without an entry in offers counts as having no offer and gets null.
  const [app] = deploymentKey.split('-');
  const offer = offers[app as keyof typeof offers] ?? '无';
  const update = { label: 'v12', description: '优化使用体验', failedInstall: false };
  return give(c, offer === '无' ? null : { ...update, isMandatory: offer === '强制' });
});
