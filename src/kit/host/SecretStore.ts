const database = 'secrets';
const keys = 'keys';

let key: Promise<CryptoKey> | undefined;

/**
 * Encrypts texts so that they can be kept among other stored data. The key never leaves the browser: scripts
 * can use it, but not read it. Where the browser offers none (a page without https), nothing is protected, and
 * the caller stores nothing.
 */
export const secretStore = {
  async protect(text: string): Promise<string | undefined> {
    try {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const data = new TextEncoder().encode(text);
      const secret = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await ownKey(), data);
      return btoa(String.fromCharCode(...iv, ...new Uint8Array(secret)));
    } catch {
      return undefined;
    }
  },

  /** Nothing when the text was changed, or protected by another browser. */
  async reveal(text: string): Promise<string | undefined> {
    try {
      const bytes = Uint8Array.from(atob(text), (char) => char.charCodeAt(0));
      const algorithm = { name: 'AES-GCM', iv: bytes.subarray(0, 12) };
      const data = await crypto.subtle.decrypt(algorithm, await ownKey(), bytes.subarray(12));
      return new TextDecoder().decode(data);
    } catch {
      return undefined;
    }
  },
};

function ownKey(): Promise<CryptoKey> {
  return (key ??= findKey().catch((error) => {
    key = undefined;
    throw error;
  }));
}

async function findKey(): Promise<CryptoKey> {
  const fresh = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ]);
  const opening = indexedDB.open(database, 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore(keys);
  const base = await settled(opening);
  try {
    // One transaction for both steps: of two pages that start together, the second takes the first one's key.
    const store = base.transaction(keys, 'readwrite').objectStore(keys);
    const known = await settled<CryptoKey | undefined>(store.get('own'));
    if (known) return known;
    await settled(store.put(fresh, 'own'));
    return fresh;
  } finally {
    base.close();
  }
}

function settled<T>(request: IDBRequest<T>): Promise<T> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}
