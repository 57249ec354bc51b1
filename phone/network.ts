/*
 * Plays React Native's networking module on top of Node's `fetch`. A request keeps its path and
 * query but goes to the local services, and its answer returns to the app as events: the response,
 * the data, then the completion. On the way it reports headers and file addresses that a real
 * Android phone would stumble over. The map of running requests serves both `abortRequest` and
 * `isBusy`.
 */
import type { Engine } from './engine';

interface Data {
  string?: string;
  /**
   * An entry with `string` is a text field, one without it a file.
   */
  formData?: { fieldName: string; string?: string; uri?: string; type?: string; name?: string }[];
}
interface Request {
  method: string;
  url: string;
  headers: [string, string][] | Record<string, string>;
  data: Data;
  responseType: string;
}

const bodyOf = ({ string, formData }: Data) => {
  if (!formData) return string;
  const form = new FormData();
  for (const { fieldName, string: text, type, name } of formData) {
    // One byte stands for the file's content. The test is for undefined, so an empty text stays a
    // text field.
    if (text === undefined) form.append(fieldName, new Blob(['x'], { type }), name);
    else form.append(fieldName, text);
  }
  return form;
};

/** Whether Android finds the file: it takes an address apart as the web does. */
const isFound = (address: string) => {
  const path = address.replace('file://', '');
  try {
    // The name must survive decoding unchanged: /cache/a%20b.jpg becomes /cache/a b.jpg and is not
    // found. A ? or # cuts the path short, with the same result.
    return decodeURIComponent(path.replace(/[?#].*/, '')) === path;
  } catch {
    // A stray % cannot be decoded and throws.
    return false;
  }
};

/** Sends the app's requests to the local services, whatever server they name. */
export function playNetwork(
  { call }: Engine,
  os: string,
  services: string,
  report: (problem: string) => void,
) {
  // The details travel as one array, a single argument for the listener.
  const tell = (event: string, ...details: unknown[]) =>
    call('RCTDeviceEventEmitter', 'emit', event, details);
  const running = new Map<number, AbortController>();
  let lastId = 0;

  const send = async (id: number, { method, url, headers, data, responseType }: Request) => {
    const abort = new AbortController();
    running.set(id, abort);
    try {
      const { pathname, search } = new URL(url);
      const sent = Array.isArray(headers) ? headers : Object.entries(headers);
      for (const [name, value] of sent) {
        // Android's network throws on these.
        if (/[^\x20-\x7e\t]/.test(value)) report(`The header ${name} is not plain: ${value}`);
      }
      for (const { uri } of data.formData ?? []) {
        if (os === 'android' && uri && !isFound(uri)) report(`No file is found at ${uri}`);
      }
      // `fetch` refuses a body with GET or HEAD.
      const body = /GET|HEAD/i.test(method) ? undefined : bodyOf(data);
      const response = await fetch(services + pathname + search, {
        method,
        // The form names its own type, with the boundary of its fields.
        headers: sent.filter(([name]) => !(body instanceof FormData && /content-type/i.test(name))),
        body,
        signal: abort.signal,
      });
      tell('didReceiveNetworkResponse', id, response.status, Object.fromEntries(response.headers), url);
      const content = Buffer.from(await response.arrayBuffer());
      // Anything but text goes as base64, since the event carries a string.
      tell('didReceiveNetworkData', id, content.toString(responseType === 'text' ? 'utf8' : 'base64'));
      tell('didCompleteNetworkResponse', id, null);
    } catch (error) {
      // A bad address, a failed connection and an abort all end here, so the app still hears of
      // the end. The last value says that it was no timeout.
      tell('didCompleteNetworkResponse', id, String(error), false);
    } finally {
      running.delete(id);
    }
  };

  const sendFromIos = (request: Request, started: (id: number) => void) => {
    lastId += 1;
    // The app has to know the id before the first event, and a bad address makes `send` tell of
    // its failure at once.
    started(lastId);
    void send(lastId, request);
  };
  // Here the app chooses the id itself and passes the fields one by one.
  const sendFromAndroid = (
    method: string,
    url: string,
    id: number,
    headers: Request['headers'],
    data: Data,
    responseType: string,
  ) => void send(id, { method, url, headers, data, responseType });

  return {
    isBusy: () => running.size > 0,
    module: {
      addListener: () => undefined,
      removeListeners: () => undefined,
      abortRequest: (id: number) => running.get(id)?.abort(),
      sendRequest: os === 'ios' ? sendFromIos : sendFromAndroid,
    },
  };
}
