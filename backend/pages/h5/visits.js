/** Starts visits with any parameters, as the patrol pages do with those of their task. */
import { call } from './bridge.js';
import { ask, seal } from './login.js';

const form = document.getElementById('visit');
// An announcement may replace the page while the patrols are asked for.
const shops = document.getElementById('shops');

form.onsubmit = async (event) => {
  event.preventDefault();
  const param = await seal(JSON.parse(form.elements.record.value));
  await call('face-module', 'navigateTo', { param });
};

/** What the user still has to patrol; only brand staff has such a list. */
const openPatrols = async () => {
  const { data } = await ask('/qv-api/corp/app/task/list/uncomplate', { queryType: 'PATROL_TASK' });
  return (data ?? []).flatMap(({ taskResponse }) => taskResponse);
};

const showRecord = (shop) => {
  const record = {
    shopId: shop.shopId,
    taskId: shop.items.map(({ id }) => id),
    path: 'SupervisorSignIn',
    isNew: true,
    callBackUrl: '/patrol/shopcheck',
  };
  form.elements.record.value = JSON.stringify(record, null, 1);
};

for (const shop of await openPatrols()) {
  const button = document.createElement('button');
  Object.assign(button, { type: 'button', textContent: shop.shopName, onclick: () => showRecord(shop) });
  shops.append(button);
}
