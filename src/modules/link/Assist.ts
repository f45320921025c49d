import { TIP_ESCORTING, TIP_LEAVE_FIRST } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { EquipPosEnum } from '../../core/EquipPosEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Single } from '../../core/single';
import type { SideTask } from '../../world/auto/AutoPlay';
import { ComponentConst } from '../../world/entity/ComponentConst';
import { isKeptFromDungeons, mayTransfer } from '../../world/scene/isKeptFromDungeons';
import { deeds, type Extras, type Params, pairsOf, showings } from './actions';

declare module '../../core/contributions' {
  interface Contributions {
    /** Whether a window may open now, by its name; else the player is told why not. */
    windowGates: Record<string, () => boolean>;
  }
}

/**
 * Runs links: the numbered actions of table "Link_1" by which buttons, tasks and items lead somewhere. All answer
 * whether the action ran.
 *
 *     Global.model.assist.toLink(GameEnum.LINK_ID_TOP_UP);
 *     Global.model.assist.exeLink(GameEnum.OPEN, [UIEnum.SHOP, '2']);
 */
export class Assist extends Single {
  /**
   * A link to a closed system says what is missing. The row's own extras come before the caller's. If it leads to monsters, he
   * hunts them until `task` is done.
   */
  toLink(id: number | string, showTips = true, extras?: Extras, task?: SideTask): boolean {
    const link = Global.model.user.linkVos[Number(id)];
    if (!link?.checkOpen(showTips)) return false;
    return this.exeLink(
      link.magicFace,
      link.magicPars,
      showTips,
      [...link.otherParams, ...(extras ?? [])],
      task,
    );
  }

  /** For who has to make room before the link runs: whether it would; else the player is told why not. */
  mayFollow(id: number): boolean {
    const link = Global.model.user.linkVos[id];
    return !!link?.checkOpen(true) && maySetOff(link.magicFace.toLowerCase(), link.magicPars, true);
  }

  /** Whether a rebirth gives that slot's piece itself: no boss leaves one. */
  isGiven(slot: number, rebirths?: number): boolean {
    const piece = Global.model.props.pieceFor(slot, rebirths);
    return !!piece?.way.includes(String(GameEnum.LINK_ID_REBIRTH));
  }

  /**
   * To a piece for that slot: bosses leave those of the base suit, up to the rebirths that give theirs themselves; others show
   * all their ways, as these do where the table has no way to bosses. False if there is none.
   */
  seekPiece(slot: number, rebirths?: number): boolean {
    const { props, tips, user } = Global.model;
    const piece = props.pieceFor(slot, rebirths);
    const isOfBosses =
      EquipPosEnum.baseEquipPos.includes(slot) && !!user.linkVos[GameEnum.LINK_ID_YEWAI_BOSS];
    const isLeft = !!piece && !this.isGiven(slot, rebirths) && isOfBosses;
    if (isLeft) this.toLink(GameEnum.LINK_ID_YEWAI_BOSS);
    else if (piece?.way.length) tips.showFastBuy(piece.id);
    return isLeft || !!piece?.way.length;
  }

  /** Runs a word of `GameEnum`, in any case. Those here choose another link, or need none. */
  exeLink(word: string, params: Params = [], showTips = true, extras: Extras = [], task?: SideTask): boolean {
    const { props, shop, tips } = Global.model;
    switch (word.toLowerCase()) {
      case GameEnum.LINK:
        return this.toLink(params[0], showTips, extras, task);
      case GameEnum.OPEN_SERVER_DAY_LINK: {
        const [day, value] = extras;
        const isLater = DateUtils.getOpenServerDay() > Number(day);
        return this.toLink(params[isLater ? 1 : 0], showTips, [value || -1]);
      }
      case GameEnum.CHECK_ITEM:
        return this.toLink(Number(extras[props.getFirstHavePropId(pairsOf(params)) ? 0 : 1]));
      case GameEnum.CHECK_SYS_MAX: {
        const index = params.indexOf('tip');
        if (index >= 0) tips.showTip(Number(extras[index]));
        return index < 0;
      }
      case GameEnum.FAST_BUY:
        shop.showFastBuy(params[0]);
        return true;
      default:
        return this.doLink(word, params, showTips, extras, task);
    }
  }

  /**
   * Opens, walks, enters or uses. What the player's character is to do in the air, he does once he has landed. Refused, it has
   * ended nothing that he is at: whoever closes a window for a link does so by the answer.
   */
  doLink(name: string, params: Params = [], showTips = true, extras: Extras = [], task?: SideTask): boolean {
    const word = name.toLowerCase();
    const show = showings.get(word);
    if (show) return show(params, extras) ?? true;
    if (!maySetOff(word, params, showTips)) return false;
    const act = () => deeds.get(word)?.(params, extras, task) ?? true;
    const state = Global.model.entityMgr.getMainChar()?.getComponent(ComponentConst.STATE);
    if (!state?.isJumping) return act();
    state.jumpEndFunc.push(act);
    return true;
  }

  /** Asked before any window opens. */
  checkModuleOpen(name: string): boolean {
    return contributions.windowGates?.[name]?.() ?? true;
  }
}

/** By the word of a link that walks him somewhere, on which map that is. */
const goals: Record<string, ((first: string) => string | undefined) | undefined> = {
  [GameEnum.MOVE]: (mapId) => mapId,
  [GameEnum.MOVE_KILL]: (mapId) => mapId,
  [GameEnum.MOVE_NPC]: (id) => Global.model.scene.npcVos[id]?.map,
  [GameEnum.MOVE_CAIJI]: (id) => Global.model.scene.caijiTemplate[id]?.mapId,
  [GameEnum.MOVE_TRANFER]: (id) => Global.model.scene.transferData[id]?.mapID,
};

/** Whether he can be led off from where he is; else he is told why not. */
function maySetOff(word: string, [first]: Params, showTips: boolean): boolean {
  if (word === GameEnum.TRANSFER) return mayTransfer(first, showTips);
  if (word === GameEnum.IN_COPY) return !isKeptFromDungeons(showTips);
  const { entityMgr, scene, systems, tips } = Global.model;
  const mapId = goals[word]?.(first);
  // No gate lets him through without his cart.
  if (mapId && mapId !== scene.currentMapID && entityMgr.getMainBiaoche()) {
    if (showTips) tips.showTip(TIP_ESCORTING);
    return false;
  }
  if (!scene.isInDungeon || !goals[word]) return true;
  if (mapId && systems.findPathSystem.search(scene.currentMapID, mapId)) return true;
  if (showTips) tips.showTip(TIP_LEAVE_FIRST);
  return false;
}
