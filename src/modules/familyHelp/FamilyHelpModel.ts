import type { FamilyHelpBossData } from '#proto/family';
import { Global } from '../../core/Global';
import { readLater } from '../../core/tables/readLater';
import { HongdianManager } from '../../ui/hongdian/HongdianManager';
import { familyHelpTables } from './tables';

/** Who of the guild asks for help at a boss, and who gives it. */
export class FamilyHelpModel extends readLater(familyHelpTables) {
  // Keys of red dots.
  readonly Family_Help_Boss = 'Family_Help_Boss';
  readonly Family_Thanks = 'Family_Thanks';
  readonly Family_ThanksReceive = 'Family_ThanksReceive';

  helpList: FamilyHelpBossData[] = [];
  /** The contribution that helping has earned. */
  helpValue = 0;
  /** Whom the player helps; empty for nobody. */
  helpPlayerId = '';
  /** The boss of his own request, and that of the fight he is in as asker or helper. */
  helpBossid = '';
  helpPlayerBossid = '';
  /** Who is helped, and then his helpers; whether he is on the map. */
  helpMemebers: string[] = [];
  helpLeaderInMap = false;
  /** He helps without the warning that it earns nothing more. */
  isSelectHelpNotip = false;
  /** The requests that he has seen, by who asks. */
  familyHelpOldHongdian: Record<string, 1 | undefined> = {};

  /** With the guild, all its requests are gone. */
  clearHelp() {
    this.helpList = [];
    this.helpMemebers = [];
    this.helpPlayerId = this.helpBossid = this.helpPlayerBossid = '';
    this.helpLeaderInMap = false;
    this.familyHelpOldHongdian = {};
    this.checkFamilyHelpHongdian();
  }

  /** From the damage ranking of the fight. */
  setFight(isLeaderInMap: boolean, helpers: readonly { readonly id: string }[]) {
    this.helpLeaderInMap = isLeaderInMap;
    this.helpMemebers = [this.helpPlayerId, ...helpers.map(({ id }) => id)].filter(Boolean);
  }

  /** The player asks for help, or gives it. */
  get isInHelp(): boolean {
    return !!(this.helpPlayerId || this.helpBossid);
  }

  checkIsHelpMember(playerId: string): boolean {
    return this.helpMemebers.includes(playerId);
  }

  getHelpValueByKey(key: string): string {
    return this.helpSet[key]?.value ?? '';
  }

  /** What one more help earns, at most 0 for nothing. `kind` is 0 for field bosses of type 1, and 1 for all others. */
  getHelpLeftValue(kind: number): number {
    const reward = Number(this.getHelpValueByKey('helperreward').split('#')[kind]);
    return Math.min(reward, Number(this.getHelpValueByKey('maxValue')) - this.helpValue);
  }

  getHelpDataByPlayerId(id: string): FamilyHelpBossData | undefined {
    return this.helpList.find(({ playerId }) => playerId === id);
  }

  refreshHelpInfo() {
    this.helpBossid = this.helpPlayerBossid = '';
    for (const { playerId, bossId } of this.helpList) {
      if (playerId === Global.model.user.id) this.helpBossid = this.helpPlayerBossid = bossId;
      if (this.helpPlayerId && playerId === this.helpPlayerId) this.helpPlayerBossid = bossId;
    }
  }

  checkFamilyHelpHongdian() {
    const { battleBoss } = Global.model;
    const isNews = ({ playerId, bossId }: FamilyHelpBossData) =>
      !this.familyHelpOldHongdian[playerId] && battleBoss.getFieldBossVoById(bossId)?.checkCanEnter();
    const hasNews = !this.isInHelp && this.helpList.some(isNews);
    HongdianManager.instance.changeHongDianValue(this.Family_Help_Boss, Number(hasNews));
  }
}
