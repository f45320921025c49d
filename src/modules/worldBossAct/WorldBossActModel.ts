import type { WorldBossPvePlayerDamageData as Damage } from '#proto/activity';
import { Global } from '../../core/Global';
import { INSPIRE_SETTING, type InspireTerms, readInspireTerms } from './terms';

/** The fight against the world boss, as the server has told of it. */
export class WorldBossActModel {
  bossDied = false;
  /** What the inspiration adds to the player's damage, in whole percent. */
  inspireEffect = 0;
  /** Inspirations left, in the order of `inspireTerms`. */
  inspireLeft: readonly number[] = [];
  rankList: readonly Damage[] = [];
  myInfo: Damage | undefined;

  get inspireTerms(): InspireTerms[] {
    return readInspireTerms(Global.model.user.gameSet[INSPIRE_SETTING]?.value ?? '');
  }

  reset() {
    this.bossDied = false;
    this.inspireEffect = 0;
    this.inspireLeft = this.rankList = [];
    this.myInfo = undefined;
  }
}
