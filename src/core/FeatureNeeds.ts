// What the shared helpers and table records ask of features. When you build one of these features, type its
// line in `ModelFacade` with your own class and delete the interface here: the compiler then tells whether the
// class has all that is asked of it.

import type { ItemInfo } from '#proto/item';

type ById<T> = Record<string | number, T | undefined>;

export interface SceneNeeds {
  readonly currentMapID: string;
  readonly isInWorldFirst: boolean;
  /** By template id. */
  readonly monsterTemps: ById<{ readonly name: string; readonly res: string }>;
  /** By spawn id. */
  readonly mosterresPawn: ById<{ readonly mapid: string; readonly monstermodelid: string }>;
}

export interface WorldNeeds {
  /** The camera's top left corner, in map pixels. */
  getCameraTopPoint(): { x: number; y: number };
  /** Moves the camera there. */
  syncMap(x: number, y: number): void;
}

export interface PropTemplate {
  readonly name: string;
  readonly colorName: string;
  readonly quality: number;
  readonly useMagicPropar: string | number;
  /** Links to the ways of getting it. */
  readonly way: readonly (string | number)[];
}

export interface PropsNeeds {
  /** The item that a payment takes. */
  readonly TOPUP_ITEM: string;
  readonly itemVos: ById<PropTemplate>;
  readonly equipVos: ById<PropTemplate>;
  /** The item that stands for bound money. */
  readonly coin_id: string;
  /** Text colours by quality. */
  readonly color: ById<string>;
  getPropVoByID(id: string): PropTemplate | undefined;
  getPropCount(id: string): number;
  /** 1 when the piece is worn. */
  isInwear(id: string): number;
  getSuitvoById(id: string): { readonly name: string } | undefined;
  checkSuitActivation(id: string): boolean;
  getItemInfoBySubType(subType: string | number): readonly ItemInfo[];
  /** Reward codes and their parameters as items. */
  formatReward(codes: readonly string[], params: readonly (readonly string[])[]): ItemInfo[];
}

export interface TipsNeeds {
  readonly tipVos: ById<{ readonly content: string }>;
  showTip(id: number, callback?: ((yes: boolean) => void) | null, ...args: unknown[]): void;
  showCommonTip(text: string): void;
  showFastBuy(itemId: string): void;
  showAlert(content: string, callback?: (yes: boolean) => void, tip?: object): void;
  /** Without `cancel` it has the one button. */
  showLoginTip(text: string, confirm: () => void, cancel?: () => void): void;
}

export interface AssistNeeds {
  toLink(linkId: number | string, ...args: unknown[]): boolean;
}

export interface SystemPremNeeds {
  checkSysOpen(systemId: number, showTip?: boolean): boolean;
  /** Whether the table lets the system's button show. */
  checkBtnShowOnly(systemId: number): boolean;
  /** Whether the button has not been switched off. */
  checkIsShowBtn(systemId: number): boolean;
  /** The system is marked as new until its button is clicked. */
  checkIsShowMark(systemId: number): boolean;
  /** Marks of what the player has looked at, under any key. */
  checkIsClickTarget(key: string): boolean;
  setTargetClick(key: string, value?: boolean): void;
}

export interface MusicNeeds {
  playBgmMusic(name: string): void;
  playSound(name: string, loops: number, cover: string, delay: number): void;
}

export interface CopyNeeds {
  getVipTotalLv(): number;
  getCurSoulNum(trialId: number): number;
  getNeedSoulNum(trialId: number): number;
}

export interface TreasureNeeds {
  readonly integral: number;
  readonly curID: number;
  /** All draws so far. */
  readonly myCount: number;
}

export interface PetNeeds {
  readonly curPetVo: { readonly ID: number };
}

export interface HorseNeeds {
  readonly curSkinId: number;
  readonly horseList: ById<{ readonly curId: number }>;
}

export interface TeamNeeds {
  readonly myTeamList: readonly unknown[];
}

export interface FuliNeeds {
  readonly everyDayRewardArr: ById<{ readonly overBuyNum: number }>;
  readonly everyWeekRewardArr: ById<{ readonly overBuyNum: number }>;
}

export interface DailyNeeds {
  readonly huodongVos: ById<{
    readonly huodongName: string;
    readonly isOpen: boolean;
    readonly timeDescArr: readonly string[];
  }>;
}

export interface EquipmentNeeds {
  /** Titles, with a picture for each job. */
  readonly fenghaoLvs: ById<{ readonly name: string; readonly titleStr: readonly string[] }>;
}

export interface WingNeeds {
  readonly role1Winginfo?: { readonly ID: number };
  readonly wingBaseData: ById<{ readonly grade: number }>;
}

export interface GemNeeds {
  getitem(gemId: string, count: number, withInset: boolean): { readonly boo: boolean };
}

export interface NobleNeeds {
  readonly NobleLv: number;
}

export interface RedPacketNeeds {
  /** Official ranks by id. */
  readonly redPacketVo: ById<{ readonly name: string }>;
}

export interface WeekMonthCardNeeds {
  readonly hasMonthCard: boolean;
  readonly hasWeekCard: boolean;
  readonly weekVo: { readonly bagExtend: number };
}

export interface ZhuanshengNeeds {
  /** A rebirth by its number, from 0: the level that the next one needs, 0 for the last. */
  getZhuanshengVo(rebirth: number): { readonly kadengji: number } | undefined;
}

export interface OpenActivityNeeds {
  openChargePanel(): void;
}

export interface RewardCardNeeds {
  isPrevilegeValid(privilege: number): boolean;
}

export interface ShobakNeeds {
  /** The guild that holds the castle. */
  readonly familyId: string;
}

export interface NpcEnterNeeds {
  readonly fireBossFireCount: number;
}

export interface VipNeeds {
  readonly topUpVo: ById<{ readonly id: number; readonly diamondNum: number; readonly index: number }>;
}

export interface ShopNeeds {
  readonly fastShopVos: ById<object>;
}

export interface HandBookNeeds {
  readonly HandBookListVos1: ById<{ readonly listid: readonly (string | number)[] }>;
  readonly HandBookListVos2: ById<{ readonly typeitemid: string }>;
}

export interface SkillConfigNeeds {
  getSkillTemplate(id: string | number): object | undefined;
}

export interface BuffConfigNeeds {
  getBufferPropertyProxy(
    id: string,
  ): { readonly des: string; readonly effectFirstMagicParam: string } | undefined;
}
