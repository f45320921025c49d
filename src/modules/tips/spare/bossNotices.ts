/*
 * Keeps the notices of two kinds of boss, each kind in a map of its own by boss id. `update` makes
 * a notice or feeds the one there is, and `hide` destroys it, so a later `update` starts afresh.
 */
import { type BossNotice, NewFieldBossMediator, NewRareBossMediator } from './BossNotice';

/** One notice for each boss of a kind. */
function noticesOf(type: new () => BossNotice) {
  const notices = new Map<string, BossNotice>();
  return {
    update(bossId: string, isAlive: boolean) {
      // A boss first heard of as dead gets no notice.
      if (isAlive && !notices.has(bossId)) notices.set(bossId, new type());
      notices.get(bossId)?.flushData([bossId, isAlive]);
    },
    hide(bossId: string) {
      const notice = notices.get(bossId);
      notice?.hide();
      notice?.getView()?.destroy();
      notices.delete(bossId);
    },
  };
}

export const rare = noticesOf(NewRareBossMediator);
export const field = noticesOf(NewFieldBossMediator);
