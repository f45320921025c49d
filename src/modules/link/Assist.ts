import { TIP_LEAVE_FIRST } from '../../core/commonWords';
import { contributions } from '../../core/contributions';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { DateUtils } from '../../core/helpers/DateUtils';
import { Single } from '../../core/single';
import type { LinkVo } from '../../core/tables/LinkVo';
import { ComponentConst } from '../../world/entity/ComponentConst';
import { tipKeepingHim } from '../../world/scene/isKeptFromDungeons';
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
  /** A link to a closed system says what is missing. The row's own extras come before the caller's. */
  toLink(id: number | string, showTips = true, extras?: Extras): boolean {
    const link = Global.model.user.linkVos[Number(id)];
    if (!link?.checkOpen(showTips)) return false;
    // Before it ends what he is at.
    const hindrance = hindranceTo(link);
    if (hindrance) {
      if (showTips) Global.model.tips.showTip(hindrance);
      return false;
    }
    return this.exeLink(link.magicFace, link.magicPars, showTips, [...link.otherParams, ...(extras ?? [])]);
  }

  /** Runs a word of `GameEnum`, in any case. Those here choose another link, or need none. */
  exeLink(word: string, params: Params = [], showTips = true, extras: Extras = []): boolean {
    const { props, shop, tips } = Global.model;
    switch (word.toLowerCase()) {
      case GameEnum.LINK:
        return this.toLink(params[0], showTips, extras);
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
        return this.doLink(word, params, showTips, extras);
    }
  }

  /** Opens, walks, enters or uses. What the player's character is to do in the air, he does once he has landed. */
  doLink(word: string, params: Params = [], _showTips = true, extras: Extras = []): boolean {
    const show = showings.get(word.toLowerCase());
    if (show) return show(params, extras) ?? true;
    const act = () => deeds.get(word.toLowerCase())?.(params, extras) ?? true;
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

/** The tip that tells why the link can't set him off. */
function hindranceTo({ magicFace, magicPars: [first] }: LinkVo): number | undefined {
  const word = magicFace.toLowerCase();
  if (word === GameEnum.TRANSFER) return tipKeepingHim();
  const { scene, systems } = Global.model;
  if (!scene.isInDungeon || (word !== GameEnum.MOVE_KILL && word !== GameEnum.MOVE_NPC)) return undefined;
  const mapId = word === GameEnum.MOVE_NPC ? scene.npcVos[first]?.map : first;
  return systems.findPathSystem.search(scene.currentMapID, mapId) ? undefined : TIP_LEAVE_FIRST;
}
