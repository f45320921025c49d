/*
 * Connects appearances to the rest of the client: it contributes their models, tables and windows,
 * and tells the bag and the prompts how to treat such items. `start` sets up the listeners, and
 * `enter` then asks the realm for the player's data. Offers of a look that waits in the bag all
 * come from `waitingLook`, whether a loss or a due check leads to them.
 */
import { PropertyType } from '#proto/property';
import type { Contributions } from '../../core/contributions';
import { EventEnum } from '../../core/EventEnum';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import type { Instances } from '../../core/ModelFacade';
import { PromptKind } from '../../core/quickUse';
import { EquipVo } from '../../core/tables/EquipVo';
import type { Read } from '../../core/tables/readLater';
import { LoginProxy } from '../../net/login/LoginProxy';
import { UIEnum, type WindowsOf } from '../../ui/UIEnum';
import { UIManager } from '../../ui/UIManager';
import { FashionModel } from './FashionModel';
import { FashionProxy } from './FashionProxy';
import { fashionTables } from './tables';
import { FASHION } from './terms';

export const models = { fashion: FashionModel, fashionProxy: FashionProxy };
export const tables = fashionTables;

/**
 * The windows are imported when asked for, which keeps their code out of the first load.
 */
export const windows = {
  [FASHION]: async () => (await import('./FashionModule')).FashionModule,
  [UIEnum.CHANGEGUISE]: async () => (await import('./guise/ChangeGuiseModule')).ChangeGuiseModule,
};

export const ownPrompts: Contributions['ownPrompts'] = {
  [PromptKind.FASHION]: {
    // The class is checked first, since `typeFlg` is read only from an `EquipVo`.
    isFor: (template) => template instanceof EquipVo && template.typeFlg === 1,
    // Wanted while the system is open and the look is not owned; once it is owned, the prompt is
    // spent.
    isWanted: ({ id }) =>
      Global.model.systemPrem.checkSysOpen(GameEnum.ID_FASHION) && !Global.model.fashion.isActive(id),
    isSpent: (id) => Global.model.fashion.isActive(id),
  },
};

/** Appearances in the bag. */
export const pieceUses: Contributions['pieceUses'] = {
  // With the system still closed nothing is activated, and the player is only led along the item's
  // own link.
  1(piece) {
    const { systemPrem, fashionProxy, assist } = Global.model;
    if (systemPrem.checkSysOpen(GameEnum.ID_FASHION)) fashionProxy.useItem(piece);
    else assist.toLink(Number(piece.opentype));
  },
};

const ofAppearance = ({ id }: EquipVo) => Global.model.fashion.factsOf(id);
/**
 * Its keys also serve `waitingLook` as the list of kinds to search, so a kind added here is
 * offered from the bag too.
 */
export const pieceFacts: Contributions['pieceFacts'] = {
  [GameEnum.FASHION_WUQI]: ofAppearance,
  [GameEnum.FASHION_YIFU]: ofAppearance,
  [GameEnum.FASHION_TITLE]: ofAppearance,
};

/**
 * Leads from a model id back to the item's id, or to undefined where no appearance has that model.
 */
export const lookItems: Contributions['lookItems'] = {
  [PropertyType.avatorFootstepId]: (modelId) => Global.model.fashion.getVoByModelId(modelId)?.id,
};

/**
 * The proxy listens first, so that no answer arrives unheard. Both handlers below get the model as
 * their `this`.
 */
export function start() {
  FashionProxy.instance.init();
  const { fashion } = Global.model;
  MessageManager.on(EventEnum.EQUIP_CHANGE, fashion, fashion.updateGuiseHongdian);
  // A new piece's look is told after the piece.
  MessageManager.on(EventEnum.UPDATE_MY_AVATAR, fashion, fashion.updateGuiseHongdian);
  // What he still has is told right after.
  MessageManager.on(EventEnum.FASHION_LOSE, null, () => LoginProxy.instance.whenAnswered(offerLook));
}

/** An appearance that has waited in the bag, perhaps for the end of the last one of its kind. */
function waitingLook() {
  const { autoUse, fashion, props } = Global.model;
  // `Object.keys` gives strings, which is what the strict comparison with `subType` below relies
  // on.
  const kinds = Object.keys(pieceFacts);
  // Some kinds lie among the ordinary pieces.
  const looks = kinds.flatMap((kind) =>
    props.getEquipsByPos(kind).filter(({ id }) => props.equipVos[id]?.subType === kind),
  );
  // The first match wins. Looks already owned are passed over, and so are those the player has
  // declined.
  return looks.find((look) => !fashion.isActive(look.id) && !autoUse.isDeclined(look));
}

/**
 * Searches anew instead of taking a look from the caller, so if the bag has changed since the due
 * check, nothing is shown.
 */
function offerLook() {
  const look = waitingLook();
  if (look) UIManager.show(UIEnum.AUTO_USE_PROP, [PromptKind.ITEM, 0, 0, look]);
}

export const dues: Contributions['dues'] = [
  {
    system: GameEnum.ID_FASHION,
    isDue: () => !!waitingLook(),
    offer: offerLook,
  },
];

export function enter() {
  // What he has already looked at is asked for ahead of the owned list, whose answer sets off a
  // recount of the dots.
  FashionProxy.instance.send1158_AppearanceSetHistory();
  FashionProxy.instance.getFashionInfo();
}

/**
 * These declarations exist for the type checker alone. They derive from the constants above, so a
 * new model, table or window is typed without a change here.
 */
declare module '../../core/ModelFacade' {
  interface ModelFacade extends Instances<typeof models> {}
}
declare module '../../core/tables/TabBaseModel' {
  interface TabBaseModel extends Read<typeof tables> {}
}
declare module '../../ui/UIEnum' {
  interface Windows extends WindowsOf<typeof windows> {}
}
declare module '../../core/EventEnum' {
  // Each tuple lists the arguments that the event carries; an empty one means none.
  interface EventData {
    FASHION_INFO: [];
    FASHION_LOSE: [];
    CHANGE_GUISE_HONGDIAN: [];
    /** One of `WEAR_TYPE`. */
    FASHION_CHANGE: [action: number];
  }
}
