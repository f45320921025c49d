import type { ItemInfo } from '#proto/item';
import type { PlayerInfo } from '#proto/player';
import { contributions } from '../core/contributions';
import { Global } from '../core/Global';
import type { Outfit } from '../modules/bag/Outfit';
import type { FigureLook } from '../world/entity/figure/WindowFigure';

/** Pieces by their slots. */
export type Worn = Readonly<Record<number, ItemInfo | undefined>>;

/**
 * Whose things a page shows: `myself` or `viewedPlayer`. A page takes it as a parameter and reads through it, so what
 * belongs to another player is never written into the player's own models:
 *
 *     const levelId = wearer.isOther ? wearer.info?.wingLv : Global.model.wing.role1Winginfo.ID;
 */
export interface Wearer {
  /** The page then has no costs, no buttons and no requests. */
  readonly isOther: boolean;
  /** Another player's record; the player's own state is in the models. */
  readonly info: PlayerInfo | undefined;
  readonly name: string;
  readonly lv: number;
  readonly vocation: number;
  readonly zhuanshengLv: number;
  readonly power: number;
  /** For a `FigureBox`. */
  readonly look: FigureLook | undefined;
  /** The pieces that make suits. */
  readonly outfit: Outfit;
  /** The special sets are worn at level 0. */
  worn(rebirthLevel?: number): Worn;
}

declare module '../core/contributions' {
  interface Contributions {
    /** The player whose record was asked for last. */
    viewedPlayer: { info(): PlayerInfo | undefined; worn(container: number): Worn };
  }
}

export const myself: Wearer = {
  isOther: false,
  info: undefined,
  get name() {
    return Global.model.user.playerName;
  },
  get lv() {
    return Global.model.user.lv;
  },
  get vocation() {
    return Global.model.user.data.vocation;
  },
  get zhuanshengLv() {
    return Global.model.user.userData!.zhuanshengLv;
  },
  get power() {
    return Global.model.user.userData!.power;
  },
  get look() {
    return Global.model.figures.ofMe();
  },
  get outfit() {
    return Global.model.props.getOutfit();
  },
  worn: (rebirthLevel = 0) => Global.model.props.getEquipmentsByZslv(rebirthLevel) ?? {},
};

export const viewedPlayer: Wearer = {
  isOther: true,
  get info() {
    return contributions.viewedPlayer?.info();
  },
  get name() {
    return this.info?.viewName ?? '';
  },
  get lv() {
    return this.info?.lv ?? 0;
  },
  get vocation() {
    return this.info?.vocation ?? 0;
  },
  get zhuanshengLv() {
    return this.info?.zhuanshengLv ?? 0;
  },
  get power() {
    return this.info?.zhandouli ?? 0;
  },
  get look() {
    return this.info && Global.model.figures.ofPlayer(this.info);
  },
  get outfit() {
    return Global.model.props.getOutfit(true);
  },
  worn(rct = 0) {
    const container = Global.model.props.getEquipContainerType({ rct });
    return contributions.viewedPlayer?.worn(container) ?? {};
  },
};

/** With this parameter, a window that can show both shows the viewed player's things. */
export const OF_VIEWED_PLAYER = ';1';

/** By a window's parameter, which may be the list of a link's extras. */
export const wearerOf = (params: unknown): Wearer =>
  [params].flat().join(';').split(';')[1] === '1' ? viewedPlayer : myself;
