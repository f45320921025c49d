import { SC40_GetServerTimeSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { type Counted, standIns, standsFor } from '../../../src/core/helpers/goods';
import { MINUTE } from '../../../src/core/timeUnits';
import { propertyOf } from '../amounts';
import { inventoryOf, isCount } from '../items/Inventory';
import { timeOf } from '../rules/calendar';
import type { Command } from '../rules/commands';
import { highestLevel, setLevel } from '../rules/growth';
import { items, trade } from '../rules/trade';
import { sceneOf } from '../scene/Scene';

/** Minutes: a year. Every midnight on the way is lived through. */
const LONGEST_LEAP = 366 * 24 * 60;

const isCounted = (name: string): name is Counted => Object.hasOwn(standIns, name);

export const commands: Record<string, Command> = {
  /** "@level 80" */
  level(player, word) {
    const lv = Number(word);
    if (!isCount(lv) || lv > highestLevel()) return false;
    setLevel(player, lv);
    return true;
  },

  /** "@exp 5000" */
  exp: (player, count) => trade(player, [], [{ of: 'exp', count: Number(count) }]),

  /** "@health 50": so many hundredths of what he can have, and at least a spark. */
  health(player, word) {
    const share = Number(word) / 100;
    if (player.common.death || !(share >= 0 && share <= 1)) return false;
    const hp = Math.max(Math.round(share * propertyOf(player, PropertyType.maxHp)), 1);
    sceneOf(player).change(player, { [PropertyType.nowHp]: hp });
    return true;
  },

  /** "@money gold 100"; below 0 it takes. */
  money(player, of, word) {
    const count = Number(word);
    if (!isCounted(of)) return false;
    return count < 0 ? trade(player, [{ of, count: -count }]) : trade(player, [], [{ of, count }]);
  },

  /** "@item I0100001 5" */
  item(player, id = '', count = '1') {
    const goods = items(id, Number(count));
    return standsFor(goods.id) ? trade(player, [], [goods]) : inventoryOf(player).give(goods);
  },

  /** "@teleport 1002 30 40", in tiles; without them to where one arrives on that map. */
  teleport(player, mapId, ...place) {
    const [x, y] = place.map(Number);
    if (place.length && !(Number.isInteger(x) && Number.isInteger(y))) return false;
    return sceneOf(player).switchMap(player, mapId, place.length ? { x, y } : undefined);
  },

  /** "@time 90": so many minutes pass, for the whole realm and for good. */
  time({ game }, word) {
    const minutes = Number(word);
    if (!(minutes > 0 && minutes <= LONGEST_LEAP)) return false;
    game.clock.advance(Math.round(minutes * MINUTE));
    game.broadcast(SC40_GetServerTimeSchema, timeOf(game));
    game.turn.mustSave();
    return true;
  },
};
