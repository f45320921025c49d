import type { WorldBossPvePlayerDamageData as Damage } from '#proto/activity';
import { ActivityIds } from '../../core/ActivityIds';
import { Global } from '../../core/Global';
import { End, INSPIRE_SETTING, type InspireTerms, readInspireTerms, SHARES_SETTING, shareOf } from './terms';

/** The fight against the world boss, as the server has told of it. */
export class WorldBossActModel {
  /** The fight is over. */
  bossDied = false;
  end: number = End.FELLED;
  /** What the inspiration adds to the player's damage, in whole percent. */
  inspireEffect = 0;
  /** Inspirations left, in the order of `inspireTerms`. */
  inspireLeft: readonly number[] = [];
  rankList: readonly Damage[] = [];
  myInfo: Damage | undefined;

  get inspireTerms(): InspireTerms[] {
    return readInspireTerms(Global.model.user.gameSet[INSPIRE_SETTING]?.value ?? '');
  }

  /** What his place brings: ids and counts. Nothing for who has not hurt the boss. */
  get reward(): [id: string, count: number][] {
    const { daily, user } = Global.model;
    const { rank } = this.myInfo ?? {};
    if (!rank) return [];
    const share = shareOf(user.gameSet[SHARES_SETTING]?.value ?? '', rank);
    return daily.huodongVos[ActivityIds.WORLD_BOSS].fbInfoPanelItems.map((id) => [id, share]);
  }

  reset() {
    this.bossDied = false;
    this.inspireEffect = 0;
    this.inspireLeft = this.rankList = [];
    this.myInfo = undefined;
  }
}
