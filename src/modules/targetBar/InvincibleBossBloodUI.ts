/*
 * Lays out the golden health bar from the same shared parts, and in the same place, as the layered
 * one.
 */
import { box, image, label, view } from '../../kit/display/layout';
import { mainPlaces } from '../../ui/main/mainPlaces';
import {
  bossBar,
  bossClose,
  bossGround,
  bossHead,
  bossHealth,
  bossLevel,
  bossName,
  bossRing,
  bossTrough,
} from './bossLayout';

/**
 * It has no `buffList`, which `TargetBar` allows: it then skips the buffs. `btn_close` it does
 * need.
 */
export const InvincibleBossBloodUI = view(
  'ui.tips.InvincibleBossBloodUI',
  box({ ...mainPlaces.bossTarget, mouseThrough: true }, [
    bossGround,
    bossTrough,
    image({ name: 'img_bar', skin: 'PlayerBlood/invincible.png', ...bossBar }),
    bossHealth,
    image({ name: 'img_boss', ...bossHead }),
    bossRing,
    bossLevel,
    label({ name: 'lb_boss', ...bossName }),
    bossClose,
  ]),
);
