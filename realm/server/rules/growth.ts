import { SC17_NoticeAddExpSchema } from '#proto/common';
import { PropertyType } from '#proto/property';
import { levelTable, LevelVo } from '../../../src/modules/user/LevelVo';
import { type Properties, propertyOf, setAmounts } from '../amounts';
import type { Player } from '../Player';
import { sceneOf } from '../scene/Scene';
import { rowsOf, tableRows } from '../tables';
import { attributesOf, lastingAttributesOf, powerOfSums, propertiesOf, type Sums } from './attributes';
import { did } from './deeds';

declare module '../feature' {
  interface Feature {
    /** The level that the player cannot pass for now. Experience gathers there, and counts when the cap rises. */
    levelCap?(player: Player): number;
    /** What makes him stronger without being an attribute, valued as his power is. */
    power?(player: Player): number;
  }
}

/** What runs out, and its most. */
const pools = [
  [PropertyType.nowHp, PropertyType.maxHp],
  [PropertyType.nowMp, PropertyType.maxMp],
] as const;

export const highestLevel = () => tableRows(levelTable.name, LevelVo).length;

/** Experience as it stands: who grants a bonus has added it, and tells its rate. The levels follow when the request is done. */
export function gainExp(player: Player, addExp: number, rate = 0) {
  player.game.turn.run(() => {
    const { state } = player;
    const currentExp = state.currentExp + addExp;
    player.send(SC17_NoticeAddExpSchema, { addExp, rate });
    // A level that it reaches is told with what is left: his bar would go beyond its end.
    if (grown(player, currentExp).lv === player.common.lv) setAmounts(player, { currentExp });
    else {
      player.game.turn.guard(state);
      state.currentExp = currentExp;
    }
    player.changed();
  });
}

/** To the next level; the last has none. */
const needExpAt = (lv: number) => (lv < highestLevel() ? rowsOf(levelTable)[lv].needExp : 0);

/** Puts the player at a level, whatever the caps, with so much experience in it. */
export function setLevel(player: Player, lv: number, currentExp = 0) {
  const { common, game, state } = player;
  const from = common.lv;
  game.turn.run(() => {
    game.turn.guard(state);
    common.lv = lv;
    setAmounts(player, { currentExp, needExp: needExpAt(lv) });
    sceneOf(player).change(player, { [PropertyType.lv]: lv });
    // A new level heals.
    workOutProperties(player, lv > from);
    if (lv > from) did(player, { kind: 'level', lv, from });
    player.changed();
  });
}

/** The level to which so much experience leads, and what is left of it there. */
function grown(player: Player, exp: number) {
  const levels = rowsOf(levelTable);
  const cap = Math.min(highestLevel(), ...player.game.hooks('levelCap').map((capOf) => capOf(player)));
  let { lv } = player.common;
  while (lv < cap && exp >= levels[lv].needExp) exp -= levels[lv++].needExp;
  return { lv, exp };
}

/** Levels, properties and power, as they follow from all else. */
export function settleGrowth(player: Player) {
  const { lv, exp } = grown(player, player.state.currentExp);
  if (lv !== player.common.lv) return setLevel(player, lv, exp);
  const needExp = needExpAt(lv);
  if (player.state.needExp !== needExp) setAmounts(player, { needExp });
  workOutProperties(player, false);
}

const powerOf = (player: Player, lasting: Sums): number =>
  player.game.hooks('power').reduce((sum, power) => sum + power(player), powerOfSums(lasting));

function workOutProperties(player: Player, heals: boolean) {
  const lasting = lastingAttributesOf(player);
  const properties = propertiesOf(player.common.lv, attributesOf(player, lasting));
  for (const [now, most] of pools) {
    const [left, before, after] = [propertyOf(player, now), propertyOf(player, most), properties[most]!];
    // Who was unhurt stays so. Else a higher most adds nothing, or changing gear would heal.
    const isFull = !player.common.death && (heals || left >= before);
    properties[now] = isFull ? after : Math.min(left, after);
  }
  // Who looks at him learns his power, too.
  const power = (properties[PropertyType.power] = powerOf(player, lasting));
  const news: Properties = Object.fromEntries(
    Object.entries(properties).filter(([type, value]) => value !== propertyOf(player, Number(type))),
  );
  if (Object.keys(news).length) sceneOf(player).change(player, news);
  if (power === player.state.power) return;
  player.game.turn.guard(player.state);
  player.state.power = power;
  did(player, { kind: 'power', power });
}
