// How a feature gets into the player's reach: when it opens, its button, its tabs, its links and its red dots.
import { GameEnum } from '../../../src/core/GameEnum';
import type { Row } from '../../../src/core/tables/record';
import { sharedTables } from '../../../src/core/tables/TabBaseModel';
import { NEW_MARK, type TbMainMenu } from '../../../src/core/tables/TbMainMenu';
import { OpenType, ShowType, type TbSysOpen } from '../../../src/core/tables/TbSysOpen';
import { userTables } from '../../../src/modules/user/tables';
import { type NoticeOperateVo, noticeTable } from '../../../src/ui/hongdian/NoticeOperateVo';
import { menuDot } from '../../../src/ui/main/mainPlaces';
import { rows, type TableRows } from './rows';

/** Where a button stands, and the part of the main screen that draws its red dot. */
const places = {
  top: [GameEnum.POS_TYPE_TOP, 'MainMenuMediator'],
  left: [GameEnum.POS_TYPE_LEFT, 'MainMiddleMediator'],
  right: [GameEnum.POS_TYPE_REIGHT, 'MainMiddleMediator'],
  bottomCenter: [GameEnum.POS_TYPE_BOTTOM_CENTER, 'MainMiddleMediator'],
  bottom: [GameEnum.POS_TYPE_BOTTOM, 'MainBottomPcMediator'],
} as const;

/** `openType`, by the popup that announces an opening. */
const popups = {
  none: OpenType.SILENT,
  icon: OpenType.ICON,
  avatar: OpenType.AVATAR,
  pet: OpenType.PET,
} as const;

/** All must hold; without any, a system is open from the start. */
interface Terms {
  level?: number;
  /** The main task that must be done. */
  task?: string;
  /** Any other requirements: `{ checkVipLevel: 2 }`. They are looked at less often than level and task. */
  terms?: Record<string, string | number>;
}

interface Unlock extends Terms {
  id: number;
  name: string;
  /** When its button shows: one of `ShowType`. A system's once it is open, a tab always, unless told otherwise. */
  show?: string;
  /** Keys of further red dots that light its own. */
  dots?: string[];
}

export interface System extends Unlock {
  /** A key of `systemIcons`. */
  icon?: string;
  /** What its button opens. Its name is also the key of its red dot. */
  window?: string;
  /** The top has two lines: 1 for what is played, 2 for gifts, offers and events. `src/modules/main/README.md` tells all places. */
  menu?: { place: keyof typeof places } & Row<typeof TbMainMenu>;
  /** In the window's order. Each needs the window's terms too; its red dot is "Shop_0", "Shop_1" … */
  tabs?: Unlock[];
  /** With a button it is "icon", else "none", unless told otherwise. */
  popup?: keyof typeof popups;
  /** Any other columns. */
  more?: Row<typeof TbSysOpen>;
}

/**
 * All rows of one system:
 *
 *     ...system({
 *       id: 205, name: '商城', level: 5, icon: 'shop', window: UIEnum.SHOP, menu: { place: 'top', sort: 1 },
 *       tabs: [{ id: 2051, name: '商城' }, { id: 2052, name: '宗门商店', level: 20 }],
 *     })
 */
export function system(one: System): TableRows[] {
  const { id, name, icon, window = '', menu, tabs = [], dots = [], popup = menu ? 'icon' : 'none' } = one;
  const { place = 'top', ...button } = menu ?? {};
  const [posType, menuPage] = places[place];
  const mainID = menu ? id : 0;
  const showType = one.show ?? ShowType.WHEN_OPEN;
  const markInfo = popup === 'none' ? '' : NEW_MARK;
  const tabDots = tabs.map((tab, page) => ({ id: `${window}_${page}`, children: tab.dots, sysID: tab.id }));
  const ownDot = {
    id: window,
    sysID: id,
    children: [...tabDots.map((dot) => dot.id), ...dots],
    ...(menu && {
      MdrName: menuPage,
      BtnInfo: String(id),
      pos: [String(menuDot.x), String(menuDot.y)],
    }),
  };
  return [
    rows(sharedTables.tbSysOpenData, [
      { id, name, mainID, icon, showType, openType: popups[popup], ...termsOf(one), ...one.more },
      ...tabs.map((tab) => ({
        id: tab.id,
        name: tab.name,
        mainID,
        icon,
        showType: tab.show ?? ShowType.ALWAYS,
        ...termsOf(tab, one),
      })),
    ]),
    rows(
      sharedTables.tbMainMenuData,
      menu
        ? [{ id, posType, lines: 1, sort: id, onShow: 1, icon, modName: window, markInfo, ...button }]
        : [],
    ),
    rows(
      sharedTables.tbSysRelevancyData,
      tabs.length ? [{ id: window, subIDS: tabs.map((tab) => tab.id).join(',') }] : [],
    ),
    redDots(window ? [ownDot, ...tabDots] : []),
  ];
}

/** The player is told of the first that he misses, so the highest level comes first. */
function termsOf(...all: Terms[]) {
  const level = Math.max(...all.map((one) => one.level ?? 0));
  const list = [
    ...(level ? [['checkLevel', level]] : []),
    ...all.flatMap(({ task, terms = {} }) => [
      ...(task ? [['checkTask', task]] : []),
      ...Object.entries(terms),
    ]),
  ];
  return {
    termType: list.map(([type]) => type).join(';'),
    termValue: list.map(([, value]) => value).join(';'),
  };
}

export type Link = {
  /** What a list of ways calls it, and a key of `systemIcons`. */
  name: string;
  icon?: string;
  /** It runs only while that system is open, or that activity. */
  system?: number;
  activity?: string | number;
  /** Handed on in front of what the caller adds. */
  extras?: (string | number)[];
} & (
  | { /** The page counts from 1. */ opens: [window: string, page?: number] }
  | { /** A word of `GameEnum`. */ does: [word: string, ...params: (string | number)[]] }
);

/** `links({ 2501: { name: '商城', icon: 'shop', system: 205, opens: [UIEnum.SHOP, 1] } })` */
export function links(list: Record<number, Link>): TableRows {
  return rows(
    userTables.linkVos,
    Object.entries(list).map(([id, link]) => {
      const [magicFace, ...params] = 'does' in link ? link.does : [GameEnum.OPEN, ...link.opens];
      return {
        id: Number(id),
        label: link.name,
        iconStr: link.icon,
        ...(link.system && { openType: 'checkSys', openPar: String(link.system) }),
        ...(link.activity && { openType: 'checkActivity', openPar: String(link.activity) }),
        magicFace,
        magicPars: params.map(String),
        otherParams: link.extras?.map(String),
      };
    }),
  );
}

/** Where the red dot of a `mainButton` or a `sideButton` sits. */
export const onButton = { pos: ['138', '-4'] };

/**
 * Red dots inside windows; `system` makes those of buttons and tabs. The realm calls each by the client's key.
 *
 *     redDots([{ id: 'Shop_free', MdrName: 'ShopMediator', BtnInfo: 'btn_free' }])
 */
export function redDots(list: readonly Row<typeof NoticeOperateVo>[]): TableRows {
  return rows(
    noticeTable,
    list.map((dot) => ({ oid: dot.id, ...dot })),
  );
}
