/*
 * Turns the chapters and cards of the picture book into table rows, together with the system, its
 * link and a quick purchase for each card. Each card yields one list row, one row per level and
 * one item, tied together by its `key` and `itemId`. Chapters are numbered by position, so moving
 * one changes its id.
 */
import { PropertyType as P } from '../../../../src/core/attributes/PropertyType';
import { propsTables } from '../../../../src/modules/bag/tables';
import { handBookTables, ID_HANDBOOK } from '../../../../src/modules/handBook/tables';
import { HANDBOOK, HANDBOOK_CARD } from '../../../../src/modules/handBook/terms';
import { handBookCards, handBookChapters } from '../handBookCards';
import { laterLevels } from '../laterLevels';
import { rows } from '../rows';
import { quickBuy } from '../shelves';
import { links, system } from '../systems';

/**
 * Cost equals the level, so a full card takes 1+2+3+4+5 = 15. Gains grow with quality and level:
 * quality 3 at level 2 gives 240 HP and 12 to 18 attack.
 */
const LEVELS = 5;
/**
 * The link shares the system's number, and the card items carry it as a string in `opentype`.
 */
const LINK = ID_HANDBOOK;

export default [
  ...system({
    id: ID_HANDBOOK,
    name: '图鉴',
    level: laterLevels.handBook,
    icon: 'handBook',
    window: HANDBOOK,
    menu: { place: 'top', sort: 90_002 },
    tabs: [{ id: 26_005, name: '图鉴' }],
  }),
  links({ [LINK]: { name: '图鉴', icon: 'handBook', system: ID_HANDBOOK, opens: [HANDBOOK, 1] } }),
  rows(
    handBookTables.HandBookListVos1,
    handBookChapters.map(({ name, cards }, i) => ({
      id: i + 1,
      name,
      listid: Object.keys(cards),
    })),
  ),
  rows(
    handBookTables.HandBookListVos2,
    handBookCards.map(({ key, name, itemId, monsterId }) => ({
      id: key,
      name,
      typeitemid: itemId,
      monsterId,
    })),
  ),
  rows(
    handBookTables.HandBookVos1,
    handBookCards.flatMap(({ key, quality }) =>
      Array.from({ length: LEVELS }, (_, i) => ({
        key,
        level: i + 1,
        cost: i + 1,
        magicName: [P.HP, P.MIN_ATK, P.MAX_ATK].join(';'),
        magicPar: [40, 2, 3].map((value) => value * quality * (i + 1)).join(';'),
      })),
    ),
  ),
  rows(
    propsTables.equipVos,
    handBookCards.map(({ itemId, name, quality }) => ({
      id: itemId,
      name: `${name}图鉴`,
      quality,
      subType: HANDBOOK_CARD,
      opentype: String(LINK),
      icon: `handBookCard${quality}.png`,
      dropicon: `handBookCard${quality}.png`,
      des: `绘有${name}的画卷，可激活或提升它的图鉴。`,
    })),
  ),
  ...handBookCards.map(({ itemId, quality }) => quickBuy(itemId, quality * 20)),
];
