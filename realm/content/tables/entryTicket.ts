import { GameEnum } from '../../../src/core/GameEnum';
import type { ItemVo } from '../../../src/core/tables/ItemVo';
import type { Row } from '../../../src/core/tables/record';

const MATERIAL = { mainType: 3, subType: 4 };

/** The item that buys one more entry of a dungeon. `icon` is a key of `itemIcons`. */
export const entryTicket = (id: string, dungeon: string, icon: string): Row<typeof ItemVo> => ({
  ...MATERIAL,
  id,
  name: `${dungeon}令`,
  des: `可增加一次${dungeon}的挑战次数。`,
  quality: 3,
  maxNum: 999,
  icon: `${icon}.png`,
  dropicon: `${icon}.png`,
  useMenus: [String(GameEnum.ITEM_TIP_XIAOHUI)],
});
