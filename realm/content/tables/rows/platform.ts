/*
 * Fills the tables for one platform: its info row, its gift with the group number, and two menu
 * systems, the desktop gift and the player group. The info row and the gift row carry the same
 * PLATFORM value, so they stay matched as long as neither is given a literal.
 */
import { sharedTables } from '../../../../src/core/tables/TabBaseModel';
import { platformTables } from '../../../../src/modules/platform/tables';
import { ID_MICRO_CLIENT, MICRO_CLIENT, ZEMLO_QUN } from '../../../../src/modules/platform/terms';
import { PLATFORM } from '../../../server/web/gameConfig';
import { GREAT_POTION, LUCK_STONE, STONE } from '../../items';
import { GROUP_NUMBER, GROUP_PAGE } from '../../pages/group';
import { rows, texts } from '../rows';
import { system } from '../systems';

const ID_GROUP = 725;
/** Behind the game's own gifts, and without a fanfare. */
const quiet = { menu: { place: 'top', lines: 2, sort: 980 }, popup: 'none' } as const;

/**
 * Each system call yields a list and is spread, while rows and texts each add one entry. The quiet
 * settings come last in both systems, so they would override a menu or popup written above them.
 */
export default [
  rows(sharedTables.tbPlatformInfoData, [{ id: 1, pid: PLATFORM }]),
  rows(platformTables.tbPlatFormGiftDate, [
    {
      identity: PLATFORM,
      name: '官方',
      miniClient: `${STONE},10;${LUCK_STONE},2;${GREAT_POTION},20;I0500002,2`,
      zemloNum: GROUP_NUMBER,
    },
  ]),
  ...system({
    id: ID_MICRO_CLIENT,
    name: '桌面礼包',
    level: 18,
    icon: 'microClient',
    window: MICRO_CLIENT,
    ...quiet,
  }),
  ...system({
    id: ID_GROUP,
    name: '玩家群',
    level: 25,
    icon: 'chatGroup',
    window: ZEMLO_QUN,
    ...quiet,
  }),
  texts({ 3711: `web/${GROUP_PAGE}` }),
];
