// What client and realm must agree on.
import { BossFollowEnum } from '#proto/copymap';
import { GameEnum } from '../../core/GameEnum';
import { names } from '../../core/names';
import type { Allowance } from '../noble/tables';

/** Windows that no other feature opens. */
export const PERSONAL_BOSS_FAIL = 'Common_personalBossFail';
export const PERSONAL_BOSS_REWARD = 'Common_personalBossReward';
export const BOSSBATTLETIP = 'BossBattleTip_popup';
export const BOSS_DIAMOND = 'DiamondResoure_popup';

/** Systems of its pages. */
export const ID_RARE_BOSS = 2103;
export const ID_FIELD_BOSS = 2104;

export const PersonalBossType = { PERSONAL: 1, WELFARE: 2 } as const;
export const FollowOpt = { FOLLOW: 1, UNFOLLOW: 2 } as const;
/** `firstChallenge` of a boss. While it is open, the challenge needs no count. */
export const FirstChallenge = { OPEN: 0, USED: 1 } as const;
export const TEXT_FIRST_IS_FREE = 3878;

/** Entry conditions that are prices too. */
export const EntryPrice = { ITEM: 'checkItem', GOLD: 'checkGoldIntoRule' } as const;

/** A kind of shared bosses that has a page. */
export interface FieldKind {
  readonly type: number;
  readonly follow: BossFollowEnum;
  /** Its field in the messages about followed bosses. */
  readonly field: 'worldBoss' | 'abyssBoss';
}

/** The follow kind "world" means the rare page, not the world page. */
export const rareKind: FieldKind = {
  type: GameEnum.BATTLE_RARE_BOSS1,
  follow: BossFollowEnum.WORLD,
  field: 'worldBoss',
};
export const abyssKind: FieldKind = {
  type: GameEnum.BATTLE_SHENYUAN_BOSS,
  follow: BossFollowEnum.ABYSS,
  field: 'abyssBoss',
};
export const fieldKinds = [rareKind, abyssKind] as const;

export const allowanceOf = (type: number): Allowance => (type === rareKind.type ? 'worldBuy' : 'abyssBuy');

/** Of a setting that lists a value for each type. */
export const valueForType = (setting: string, type: number): string => setting.split(',')[type - 1] ?? '';

export const worldBossTransfer = (mapId: string) => `worldBossMap_${mapId}`;

/** Between two entries; takes the seconds. */
export const TIP_COOLING = 597;

/** The settings of the bosses: the seconds of a result; from which level, and how many seconds ahead, a followed one is announced. */
export const BossSetting = names(['personalBoss', 'BossFollowListTipsOpenLv', 'BossFollowListTipsTime']);
