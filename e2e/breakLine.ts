import type * as messages from '../src/core/MessageManager';
import type { Playing } from './harness/playAs';

/** Ends his connection, and waits until his page has a new one and is itself again. */
export async function breakLine({ player, inRealm }: Pick<Playing, 'player' | 'inRealm'>) {
  const resumed = player.use(
    '/src/core/MessageManager.ts',
    ({ MessageManager }: typeof messages) =>
      new Promise<void>((next) => MessageManager.once('RESUMED', null, () => next())),
  );
  inRealm.connection!.close();
  await resumed;
}
