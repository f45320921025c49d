import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';

const TIP_USE_ITEM = 749;
const ALL_BOUGHT = '今日购买次数已用完';
const RAISE_NOBILITY = '提升贵宾等级可购买更多次数';

/** What the nobility lets a player buy more of in a day; its door names them. */
export interface Allowances {}

declare module '../../core/contributions' {
  interface Contributions {
    allowances: {
      today(of: keyof Allowances): number;
      /** At the highest nobility. */
      atTop(of: keyof Allowances): number;
    };
    /** The dungeons that have an allowance of their own, each with its name. */
    dungeonsWithAllowance: Partial<Record<keyof Allowances, { name(): string; isOpen(): boolean }>>;
  }
}

/** How one more entry of a dungeon is had. */
export interface EntryOffer {
  readonly itemId: string;
  /** Items for one entry. */
  readonly count: number;
  /** What limits the day's purchases. */
  readonly allowance: keyof Allowances | undefined;
  /** For `showBuyCount`. */
  readonly popupType?: number;
  /** Asks the server to take the items from the bag. */
  buy(): void;
}

type Limited = Pick<EntryOffer, 'itemId' | 'allowance'>;

export const AddState = { OPEN: 0, NEEDS_NOBILITY: 1, SPENT: 2 } as const;
export type AddState = (typeof AddState)[keyof typeof AddState];

const boughtOf = ({ itemId }: Limited) => contributions.store?.boughtToday(itemId) ?? 0;
const allowedOf = ({ allowance }: Limited, when: 'today' | 'atTop' = 'today') =>
  (allowance && contributions.allowances?.[when](allowance)) ?? 0;

export function addStateOf(offer: Limited): AddState {
  const allowed = allowedOf(offer);
  if (boughtOf(offer) < allowed) return AddState.OPEN;
  return allowedOf(offer, 'atTop') > allowed ? AddState.NEEDS_NOBILITY : AddState.SPENT;
}

/** The highest nobility could still buy one today. */
export const isOpenAtTop = (offer: Limited) => boughtOf(offer) < allowedOf(offer, 'atTop');

/** What the plus button does: asks before it takes the items, sells them when they are missing, or says why not. */
export function offerEntry(offer: EntryOffer) {
  const { props, tips } = Global.model;
  const { itemId, count, popupType } = offer;
  const state = addStateOf(offer);
  if (state !== AddState.OPEN)
    return tips.showCommonTip(state === AddState.SPENT ? ALL_BOUGHT : RAISE_NOBILITY);
  if (props.getPropCount(itemId) < count) return tips.showBuyCount(itemId, popupType);
  const question = tips.tipVos[TIP_USE_ITEM]?.content ?? '';
  tips.showAlert(Lang.formatContent(question, [props.itemVos[itemId]?.name, count]), (yes) => {
    if (yes) offer.buy();
  });
}
