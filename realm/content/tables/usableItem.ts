import { GameEnum } from '../../../src/core/GameEnum';
import type { ItemVo } from '../../../src/core/tables/ItemVo';
import type { Row } from '../../../src/core/tables/record';
import { WAITS } from '../../../src/modules/quickUse/terms';

const { ITEM_TIP_SHIYONG: USE, ITEM_TIP_PLSHIYONG: USE_ALL, ITEM_TIP_XIAOHUI: DESTROY } = GameEnum;

/** As `autoUseTip`. */
export const OFFERED = WAITS;

/** What the tooltip of a usable item offers. What nothing takes any more brings its worth when it is destroyed. */
export const useMenus = [USE, DESTROY].map(String);
/** Using a material opens the window that takes it; nothing offers that by itself. */
export const leadsTo = (link: number) => ({ openLink: [String(link)], useMenus });

/** The row of an item that is used from the bag. `icon` is a key of `itemIcons`. */
export function usableItem({ icon, ...row }: Row<typeof ItemVo> & { icon: string }): Row<typeof ItemVo> {
  const asksHowMany = row.batch && row.openLink;
  return {
    use: 1,
    maxNum: 999,
    icon: `${icon}.png`,
    dropicon: `${icon}.png`,
    useMenus: [USE, ...(asksHowMany ? [USE_ALL] : []), DESTROY].map(String),
    ...row,
  };
}
