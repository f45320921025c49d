import { UIEnum, type WindowsOf } from '../../ui/UIEnum';

export const windows = {
  [UIEnum.PLAYER_BLOOD]: async () => (await import('./PlayerBloodModule')).PlayerBloodModule,
  [UIEnum.BOSS_BLOOD]: async () => (await import('./BossBloodModule')).BossBloodModule,
  [UIEnum.INVINCIBLE_BOSS_BLOOD]: async () =>
    (await import('./InvincibleBossBloodModule')).InvincibleBossBloodModule,
};

declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
