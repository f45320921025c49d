/*
 * Turns server messages about guild help into the state of `FamilyHelpModel`, and sends the
 * player's own requests. `init` must have registered the handlers before answers can arrive. The
 * full list, its updates and the answer to joining or leaving all pass through `helpChanged`,
 * which brings the derived boss ids and the red dot back in line. After that an event goes out, so
 * whoever listens finds the model already up to date.
 */
import { ResultTypeEnum } from '#proto/base';
import * as family from '#proto/family';
import type { PostStationEnum } from '#proto/poststation';
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { removeFrom } from '../../core/helpers/lists';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../net/ClientSocket';
import { UIEnum } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { HelpTip } from './terms';

const { SUCCESS } = ResultTypeEnum;

/** Asks for help and gives it, and keeps `FamilyHelpModel` as the server tells it. */
export class FamilyHelpProxy {
  private get _model() {
    return Global.model.familyHelp;
  }

  init() {
    ClientSocket.listen(family.SC941_GetFamilyHelpInfoSchema, this, this.receive941_helpInfo);
    ClientSocket.listen(family.SC945_FamilyHelpRequestHelpSchema, this, this.receive945_helpAsked);
    ClientSocket.listen(family.SC946_FamilyHelpJoinOrOutHelpSchema, this, this.receive946_joinOrOutHelp);
    ClientSocket.listen(family.SC947_UpdateFamilyHelpInfoSchema, this, this.receive947_helpUpdate);
    ClientSocket.listen(family.SC948_UpdateRequestHelpPlayerMapInfoSchema, this, this.receive948_askerInMap);
  }

  send941_GetFamilyHelpInfo() {
    ClientSocket.send(family.CS941_GetFamilyHelpInfoSchema);
  }

  /** Sends thanks with the text `param`, or claims a letter of thanks. */
  send943_FamilyHelpGetReward(id: string, postStationType: PostStationEnum, param = 0) {
    ClientSocket.send(family.CS943_FamilyHelpGetRewardSchema, { id, postStationType, param });
  }

  /** Asks the guild for help against the boss of this map. */
  send945_FamilyHelpRequestHelp() {
    ClientSocket.send(family.CS945_FamilyHelpRequestHelpSchema);
  }

  /** `join` is 1 to help, 0 to stop. */
  send946_FamilyHelpJoinOrOutHelp(join: number, requestPlayerId: string) {
    ClientSocket.send(family.CS946_FamilyHelpJoinOrOutHelpSchema, { join, requestPlayerId });
  }

  /**
   * A full snapshot: it replaces the list and the earned value instead of merging them. Both are
   * set before `helpChanged`, which searches the new list for the boss ids.
   */
  private receive941_helpInfo({ helpList, helpValue, helperHelpPlayerId }: family.SC941_GetFamilyHelpInfo) {
    this._model.helpList = helpList;
    this._model.helpValue = helpValue;
    this.helpChanged(helperHelpPlayerId);
    MessageManager.event(EventEnum.FAMILY_GetFamilyHelpInfo);
  }

  private receive947_helpUpdate({ addInfo, delInfo, helperHelpPlayerId }: family.SC947_UpdateFamilyHelpInfo) {
    const { helpList, familyHelpOldHongdian } = this._model;
    // Adding comes before removing, because `find` takes the first match. If a message carries
    // both for one asker, the older entry is found and the new one, at the end, survives; the
    // other way round, both would stay when the old one is missing from `delInfo`.
    if (addInfo) helpList.push(addInfo);
    if (delInfo) {
      removeFrom(
        helpList,
        helpList.find(({ playerId }) => playerId === delInfo.playerId),
      );
      // Forgets that the request was seen, so a later one by the same asker can light the dot
      // again.
      delete familyHelpOldHongdian[delInfo.playerId];
    }
    this.helpChanged(helperHelpPlayerId);
    MessageManager.event(EventEnum.FAMILY_UpdateFamilyHelpInfo);
  }

  /**
   * Any result but success passes without a tip from here.
   */
  private receive945_helpAsked({ result }: family.SC945_FamilyHelpRequestHelp) {
    if (result === SUCCESS) Global.model.tips.showTip(HelpTip.ASKED);
  }

  private receive946_joinOrOutHelp({ result, join, requestPlayerId }: family.SC946_FamilyHelpJoinOrOutHelp) {
    if (result !== SUCCESS) return;
    // Leaving clears the helped player. This runs before the boss is looked up, so model and dot
    // are right even if no request is found.
    this.helpChanged(join ? requestPlayerId : '');
    // When he leaves, or the request is no longer listed, `boss` ends up undefined and the handler
    // is called without one.
    const request = join ? this._model.getHelpDataByPlayerId(requestPlayerId) : undefined;
    const { battleBoss, tabBase } = Global.model;
    const boss = request && tabBase.tbFieldBossData[request.bossId];
    // On his way there, a second press would call it off.
    if (battleBoss.challengeWorldBossHandler(boss, true, false)) UIManager.hide(UIEnum.FamilyHelp);
    MessageManager.event(EventEnum.FAMILY_FamilyHelpJoinOrOutHelp);
  }

  /**
   * The order matters: `refreshHelpInfo` compares the list with `helpPlayerId`, and the dot
   * depends on `isInHelp`, which reads the ids that both steps set.
   */
  private helpChanged(helpedId: string) {
    this._model.helpPlayerId = helpedId;
    this._model.refreshHelpInfo();
    this._model.checkFamilyHelpHongdian();
  }

  /**
   * Kept for `keepsToHelp`, which holds a helper back from the boss in a free fight while the
   * asker is away. `setFight` writes the same field, so the later message counts.
   */
  private receive948_askerInMap({ inRequestHelpMap }: family.SC948_UpdateRequestHelpPlayerMapInfo) {
    this._model.helpLeaderInMap = inRequestHelpMap === 1;
  }
}
