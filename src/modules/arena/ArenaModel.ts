import type { ArenaFastChallengeData, SC2610_ArenaInfo, SC2611_ArenaMatch } from '#proto/arena';
import { SpriteSexEnum } from '#proto/base';
import type { SC1066_CopyFightResult } from '#proto/copymap';
import { Global } from '../../core/Global';
import { nested } from '../../core/tables/derived';
import type { TbArenaChallenge, TbArenaLevel, TbArenaRobot } from './tables';
import { type ArenaSetting, isClosedAt, priceOf } from './terms';

/** The arena's rules, the player's standing, the match, and the day's rewards. */
export class ArenaModel {
  /** In `matchRule`: a group of robots follows. */
  readonly arenaTypeRobot = '1';

  arenaInitInfo: SC2610_ArenaInfo | undefined;
  /** Those who slide by in a match, the opponent last: robots by their ids, a player by the reply. */
  arenaMatchPlayer: (string | SC2611_ArenaMatch)[] | undefined;
  arenaResult: SC1066_CopyFightResult | undefined;

  quickChallengeList: readonly ArenaFastChallengeData[] = [];
  /** Today's challenges, and the rewards that were claimed for them. */
  alreadyNum = 0;
  alreadyRewardReward: readonly number[] = [];

  setting(key: ArenaSetting): string {
    return Global.model.tabBase.tbArenaConfigData[key]?.content ?? '';
  }

  /** Nobody is matched, and nothing is sold, while the season is settled. */
  get isClosed(): boolean {
    return isClosedAt(this.setting('limitTime'), Global.serverTime);
  }

  /** Of the day's n-th challenge that is bought. */
  getPriceByNum(num: number): number {
    return priceOf(this.setting('buyExpend'), num);
  }

  get everyDayReward(): TbArenaChallenge[] {
    return Object.values(Global.model.tabBase.tbArenaChallengeData);
  }

  canReceiveByConts(conts: number): boolean {
    return this.alreadyNum >= conts && !this.alreadyRewardReward.includes(conts);
  }

  get hasRewardCanReceive(): boolean {
    return this.everyDayReward.some(({ conts }) => this.canReceiveByConts(conts));
  }

  /** The first row of each tier. */
  getArenaLevelAward(): TbArenaLevel[] {
    const firsts: TbArenaLevel[] = [];
    for (const row of Object.values(Global.model.tabBase.tbArenaLevelData))
      if (row.level > (firsts.at(-1)?.level ?? 0)) firsts.push(row);
    return firsts;
  }

  /** The group of robots for the player's level in the arena. */
  getRobotId(): number {
    const rules = Global.model.tabBase.tbArenaLevelData[this.arenaInitInfo?.id ?? 0]?.matchRule ?? '';
    return Number(nested(rules, '|', '#').find(([type]) => type === this.arenaTypeRobot)?.[1] ?? 1);
  }

  getVoByRobotId(id: string): TbArenaRobot | undefined {
    return Object.values(Global.model.tabBase.tbArenaRobotData).find((row) => row.templateIds.includes(id));
  }

  /** Also by the id of its monster. */
  getSexByRobotId(id: string): number {
    const groups = Object.values(Global.model.tabBase.tbArenaRobotData);
    for (const column of ['templateIds', 'realTemplateIds'] as const) {
      const group = groups.find((row) => row[column].includes(id));
      if (group) return Number(group.sexs[group[column].indexOf(id)]);
    }
    return SpriteSexEnum.female;
  }

  getRoleImgBySex(sex: number): string {
    return `${Global.uiModulesPath}daily/character0${sex === SpriteSexEnum.female ? 1 : 2}.png`;
  }

  inLimitMap(mapId: string | number): boolean {
    const ids = Global.model.tabBase.tbArenaConfigData.limitMap?.content ?? '';
    return ids.split(/[,;|#]/).includes(String(mapId));
  }
}
