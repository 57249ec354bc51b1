/*
 * Builds a page of buttons for trying out the app's bridge. An action is a pair of a label and a
 * function to run; the groups hold these pairs, and a loop turns them into buttons. Answers of
 * calls and messages that the app sends unasked both end in show, which puts them on top of the
 * list. Files picked in the gallery arrive as such a message and are handed back when a gallery is
 * next opened.
 */
import { call, listen, send } from './bridge.js';
import { login, seal } from './login.js';

/** A patrol of this page alone, and the files that the user has chosen for its check item. */
const taskId = Date.now();
/**
 * Replaced as a whole by each gallery message.
 */
let chosen = [];

/** Opens the photos and videos of a patrol. */
const gallery = (label, isUpload) => [
  label,
  async () => {
    // Put together on the click, not when the button is made, so it carries the files chosen by
    // then.
    const message = { taskId, shopId: '1001', itemId: 7, situationItemImages: chosen, isUpload };
    show(label, await call('navigator', 'push', { pathname: 'SupervisorGallery', message }));
  },
];

/**
 * Waits for the app's answer and shows it under the button's label.
 */
const operation = (label, module, method, params) => [
  label,
  async () => show(label, await call(module, method, params)),
];
/**
 * Goes out without a callback id, so there is no answer to wait for or show.
 */
const message = (label, content) => [label, () => send(content)];
/** Starts a visit of the shop at the face gate. */
const visit = (label, shopId) => [
  label,
  async () => {
    // Sealed on each click, with a fresh random iv; the key comes from the login's token, so this
    // needs a login.
    const param = await seal({ shopId, path: 'SupervisorSignIn' });
    show(label, await call('face-module', 'navigateTo', { param }));
  },
];

/**
 * The keys become headings and the pairs buttons, in the order given here; a new action needs only
 * a new pair.
 */
const groups = {
  标题与导航: [
    operation('改标题', 'header', 'setNavbar', { title: '新标题' }),
    operation('隐藏标题栏', 'header', 'hiddenNavbar'),
    operation('显示标题栏', 'header', 'showNavbar', { title: '网页联调' }),
    operation('打开通知', 'navigator', 'push', { pathname: 'Notice' }),
    operation('诊断明细', 'navigator', 'push', {
      pathname: 'DiagnosisDetail',
      message: { id: 1, shopId: '1001', shopName: '上海南京东路店', score: 96.5, isNoDistribute: true },
    }),
    operation('可去的页面', 'navigator', 'getAllowRoutes'),
    operation('返回应用', 'navigator', 'goBack'),
    operation('替换为通知', 'navigation', 'redirectTo', { pathname: 'Notice' }),
    operation('页面选项', 'navigation', 'setOptions', { hideHeader: false, title: '页面选项' }),
    operation('网页后退', 'navigation', 'webGoBack'),
    ['网页下一页', () => (location.hash = `/page/${history.length}`)],
  ],
  设备与工具: [
    operation('桥版本', 'commons', 'version'),
    operation('能否换页', 'commons', 'canIUse', { module: 'navigator', method: 'push' }),
    operation('当前位置', 'util-module', 'getCurrentLocation'),
    operation('选照片', 'image-picker', 'openPicker', { multiple: true }),
    operation('拍照', 'image-picker', 'openCamera', { checkSolidColor: true }),
    operation('框内拍照', 'image-picker', 'openCustomCamera', { cameraMask: 'frame' }),
    operation('自拍', 'image-picker', 'openFrontCamera'),
    operation('录像', 'image-picker', 'openCameraVideo'),
    operation('人脸开关', 'face-module', 'checkConfig', { shopId: '1001' }),
    operation('地图选点', 'navigation', 'navigateTo', {
      pathname: 'MapSelection',
      data: { isSelectMap: true, url: location.hash.slice(1) },
    }),
    gallery('添加巡检照片', true),
    gallery('选巡检照片', false),
    visit('刷脸巡店', '1001'),
    visit('免刷脸巡店', '1002'),
    operation('设置标题', 'util-module', 'setTopTitle', { title: '工具标题' }),
    operation('退出登录', 'util-module', 'handleLogout'),
  ],
  旧版消息: [
    message('旧版标题', { title: '旧版标题' }),
    message('旧版定位', { getLocation: true }),
    message('旧版换页', { params: { message: { url: '/replaced' } } }),
    message('拨打电话', { openURL: 'tel:4001234567' }),
    message('旧版退出', { handleLogout: true }),
  ],
};

const element = (name, content, className = '') =>
  Object.assign(document.createElement(name), { textContent: content, className });

/** The photos of an answer, each as an address. */
const photosOf = ({ images, image, files } = {}) => {
  // Answers come in several shapes. Here each file gives its still picture, or its own address
  // when that is missing or empty.
  if (files) return files.map(({ snapshotUrl, url }) => snapshotUrl || url);
  if (Array.isArray(image?.data)) return image.data.map(({ uri }) => uri);
  // One picture or a list of them, evened out by flat; { mime: 'image/png', data: 'AAAA' } becomes
  // 'data:image/png;base64,AAAA'. With neither, the list is empty.
  return [images ?? image ?? []].flat().map(({ mime, data }) => `data:${mime};base64,${data}`);
};

/**
 * Takes any answer, also none: photos are counted and drawn, a video is named and gets a player,
 * and everything else is printed as JSON.
 */
const show = (label, result) => {
  // Turns null into undefined, since the default of photosOf steps in for undefined alone.
  const photos = photosOf(result?.data ?? undefined);
  const video = result?.data?.video;
  // JSON.stringify gives no text for undefined, so a missing result is printed as null.
  const text = photos.length
    ? `${photos.length} 张照片`
    : (video?.originName ?? JSON.stringify(result ?? null));
  const entry = element('li', `${label}：${text}`);
  for (const src of photos) entry.append(Object.assign(new Image(), { alt: label, src }));
  if (video) {
    const player = { src: video.data.url, controls: true, width: 240 };
    entry.append(Object.assign(document.createElement('video'), player));
  }
  // The list may be gone once the body's content has been replaced; the entry is then dropped.
  document.getElementById('answers')?.prepend(entry);
};

// Needs the groups and show to be defined above, and the element 'actions' to be on the page
// already.
for (const [title, actions] of Object.entries(groups)) {
  const group = element('div', '', 'group');
  for (const [label, run] of actions) {
    const button = element('button', label);
    button.onclick = run;
    group.append(button);
  }
  document.getElementById('actions').append(element('h2', title), group);
}

const showPlace = () => {
  document.getElementById('path').textContent = location.hash;
};
window.addEventListener('hashchange', showPlace);
// The hashchange event is not raised for the address that the page was loaded with, hence this
// first call.
showPlace();

/**
 * An empty shop id counts as none chosen, while the brand falls back only when it is missing. The
 * role name is percent-encoded in the cookie.
 */
const facts = login && {
  用户: `${login.BRK_VRANE_H5_USER_ID_V1} ${decodeURIComponent(login.BRK_VRANE_H5_ROLE_NAME_V1)}`,
  门店: login.BRK_VRANE_H5_SHOP_ID_V1 || '未选择',
  品牌: login.BRK_VRANE_H5_BRAND_ID_V1 ?? '无',
  版本: `${login.BRK_VERSION} ${login.BRK_ENV}`,
};
for (const [name, value] of Object.entries(facts ?? { 用户: '未登录' })) {
  document.getElementById('login').append(element('dt', name), element('dd', value));
}

listen((news) => {
  // Kept before showing; show then finds the same files under data and draws them as photos.
  if (news.data?.type === 'gallery') chosen = news.data.files;
  show('应用消息', news);
});
