import { join } from 'node:path';

export const root = join(import.meta.dirname, '../../..');
/** The folder that the client knows as "web/". */
export const contentFolder = join(root, 'build/content');
export const stampFolder = join(root, 'build/stamps');
export const cacheFolder = join(root, 'node_modules/.cache/content');
/** What the content is made from. */
export const inputs = ['realm', 'src', 'proto', 'package-lock.json'].map((name) => join(root, name));
