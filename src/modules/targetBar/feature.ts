/*
 * Ties the taking and leaving of a target to its large health bar. For each event barOf names the
 * window, and a target without one is passed over. Taking shows the bar, leaving hides it, and a
 * change of life opens it if needed before the bar's own event goes out. The window modules are
 * imported only when their entry is called.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { barOf } from './barOf';
import { PLAYER_BLOOD } from './terms';

export const windows = {
  [PLAYER_BLOOD]: async () => (await import('./PlayerBloodModule')).PlayerBloodModule,
  [UIEnum.BOSS_BLOOD]: async () => (await import('./BossBloodModule')).BossBloodModule,
  [UIEnum.INVINCIBLE_BOSS_BLOOD]: async () =>
    (await import('./InvincibleBossBloodModule')).InvincibleBossBloodModule,
};

export function start() {
  MessageManager.on(EventEnum.TARGET_TAKEN, null, (target) => {
    const bar = barOf(target);
    if (bar) UIManager.show(bar);
  });
  // One that still loads looks by itself.
  MessageManager.on(EventEnum.TARGET_LEFT, null, (target) => {
    const bar = barOf(target);
    if (bar && UIManager.isShow(bar)) UIManager.hide(bar);
  });
  MessageManager.on(EventEnum.TARGET_LIFE, null, (target) => {
    const bar = barOf(target);
    if (!bar) return;
    if (!UIManager.isShow(bar)) UIManager.show(bar);
    // Both boss windows share BOSS_BLOOD; only the player's bar has an event of its own.
    MessageManager.event(bar === PLAYER_BLOOD ? EventEnum.PLAYER_BLOOD : EventEnum.BOSS_BLOOD);
  });
}

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
