/** The page's end of the bridge: on a phone the web view takes the messages, in a browser the window around. */
const send = (message) => {
  const text = JSON.stringify(message);
  if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
  else window.parent.postMessage(text, location.origin);
};

const waiting = new Map();
let lastId = 0;

/** Calls an operation of the app. */
const call = (module, method, params) =>
  new Promise((resolve) => {
    lastId += 1;
    waiting.set(lastId, resolve);
    send({ __KEY__: 'REQUEST', callbackFnId: lastId, module, method, params });
  });

/** Tells the listener what the app sends unasked. */
const listen = (listener) => {
  const receive = ({ data }) => {
    if (typeof data !== 'string') return;
    const message = JSON.parse(data);
    const answer = waiting.get(message.callbackFnId);
    waiting.delete(message.callbackFnId);
    if (message.__KEY__ === 'RESPONSE' && answer) answer(message.result);
    else listener(message);
  };
  window.addEventListener('message', receive);
  // Some phones raise the app's messages on the document.
  document.addEventListener('message', receive);
};

export { call, listen, send };
