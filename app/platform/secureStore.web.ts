import { rememberedStore } from './rememberedStore';

/**
 * Values are encrypted with a key that the browser keeps and never hands out, so that a copy of
 * the browser's files alone opens nothing.
 */
const KEYS = 'keys';
const VALUES = 'values';

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

/** What a browser that is closed at once would still have. */
function committed({ transaction }: IDBObjectStore): Promise<void> {
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
  });
}

let opened: Promise<{ database: IDBDatabase; key: CryptoKey }> | undefined;

function open() {
  opened ??= openOnce().catch((error) => {
    opened = undefined;
    throw error;
  });
  return opened;
}

async function openOnce() {
  const request = indexedDB.open('kelva', 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore(KEYS);
    request.result.createObjectStore(VALUES);
  };
  const database = await settled(request);
  const keys = (mode: IDBTransactionMode) => database.transaction(KEYS, mode).objectStore(KEYS);
  const kept: CryptoKey | undefined = await settled(keys('readonly').get('main'));
  if (kept) return { database, key: kept };

  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  // Two tabs may start together: the first key stays, the other tab takes it over.
  const store = keys('readwrite');
  const others: CryptoKey | undefined = await settled(store.get('main'));
  if (!others) await settled(store.put(fresh, 'main'));
  return { database, key: others ?? fresh };
}

async function read(name: string): Promise<string | null> {
  const { database, key } = await open();
  const values = database.transaction(VALUES).objectStore(VALUES);
  const sealed: Sealed | undefined = await settled(values.get(name));
  if (!sealed) return null;
  const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: sealed.iv }, key, sealed.data);
  return new TextDecoder().decode(plain);
}

async function write(name: string, value: string): Promise<void> {
  const { database, key } = await open();
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const data = await crypto.subtle.encrypt(
    { name: 'AES-GCM', iv },
    key,
    new TextEncoder().encode(value),
  );
  const values = database.transaction(VALUES, 'readwrite').objectStore(VALUES);
  values.put({ iv, data } satisfies Sealed, name);
  await committed(values);
  otherTabs.postMessage(name);
}

async function remove(name: string): Promise<void> {
  const { database } = await open();
  await settled(database.transaction(VALUES, 'readwrite').objectStore(VALUES).delete(name));
  otherTabs.postMessage(name);
}

const remembered = rememberedStore({ getItem: read, setItem: write, deleteItem: remove });
export const { getItem, setItem, deleteItem } = remembered;

/** Each tab tells the others of its changes: whoever signs out does so everywhere. */
const otherTabs = new BroadcastChannel('kelva-values');
otherTabs.onmessage = remembered.forget;

/** A lock across tabs: runs the work while no other tab does so, and with what they have stored. */
export const aloneInStore = <Result>(work: () => Promise<Result>): Promise<Result> =>
  navigator.locks.request('kelva-values', () => {
    // Their message may still be on its way.
    remembered.forget();
    return work();
  });
