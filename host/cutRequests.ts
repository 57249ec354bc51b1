/** The requests on their way, each with what a lost network does to it. */
const running = new Set<() => void>();
let isCut = false;

/** Ends every request of the app in this document, and lets none out until the network is back. */
export const cutRequests = (cut: boolean) => {
  isCut = cut;
  if (cut) for (const lose of [...running]) lose();
};

const { send } = XMLHttpRequest.prototype;
XMLHttpRequest.prototype.send = function (body) {
  const lose = () => {
    this.dispatchEvent(new ProgressEvent('error'));
    this.abort();
  };
  if (isCut) {
    setTimeout(lose);
    return;
  }
  running.add(lose);
  this.addEventListener('loadend', () => running.delete(lose));
  send.call(this, body);
};

const { fetch } = window;

/** The computer's own road to the local server, which the phone's network does not touch. */
export const fetchOutside = fetch.bind(window);

const isOnPhone = (request: RequestInfo | URL) => /^(blob|data):/.test(String(request));
window.fetch = (request, options) => {
  if (isOnPhone(request)) return fetch(request, options);
  return new Promise((resolve, reject) => {
    const lose = () => reject(new TypeError('Failed to fetch'));
    if (isCut) return lose();
    running.add(lose);
    fetch(request, options)
      .then(resolve, reject)
      .finally(() => running.delete(lose));
  });
};
