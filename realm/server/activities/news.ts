// Tells a client what waits in the events: by red dots, by the buttons of the menu, and by the states themselves.
import {
  SC818_CanRewardIdsSchema,
  SC822_NoticeCanRewardSchema,
  SC843_ActivityShowIconSchema,
  SC844_ActivityShowSubTabSchema,
} from '#proto/activity';
import { ResultTypeEnum } from '#proto/base';
import { systemOpenTables } from '../../../src/modules/systemOpen/tables';
import type { Player } from '../Player';
import { isOpen } from '../rules/systems';
import { rowsOf } from '../tables';
import { Activity } from './Activity';
import { mainRow } from './schedule';

interface Told {
  /** How often each reward of an event waits; nothing until the client stands in the world. */
  waiting?: Map<string, ReadonlyMap<string, number>>;
  icons?: string;
  /** The windows that have asked last for their claimable events, and for their tabs. */
  claimsOf?: number;
  tabsOf?: number;
}

const toldTo = (player: Player) => player.visit<Told>('activities', () => ({}));

const waitingOf = (player: Player) =>
  new Map(Activity.allOf(player).map((one) => [one.row.id, one.countWaiting()]));

/** One more calls him again, also of the same reward. */
export const sumOf = (subs: ReadonlyMap<string, number>) => [...subs.values()].reduce((a, b) => a + b, 0);

/** As the client was last told. */
export const waitingFor = (player: Player) => toldTo(player).waiting ?? waitingOf(player);

const inPanel = (player: Player, panelType: number) =>
  [...waitingFor(player)].filter(([id]) => mainRow(id)?.panelType === panelType);

export function tellClaimable(player: Player, panelType: number) {
  toldTo(player).claimsOf = panelType;
  const activityCanRewardInfo = inPanel(player, panelType).flatMap(([id, subs]) =>
    subs.size ? [{ id, index: [...subs.keys()] }] : [],
  );
  player.send(SC818_CanRewardIdsSchema, { result: ResultTypeEnum.SUCCESS, activityCanRewardInfo });
}

export function tellTabs(player: Player, panelType: number) {
  toldTo(player).tabsOf = panelType;
  const isWithin = (id: string) => {
    const system = Activity.of(player, id)?.kind.leadsTo;
    return !system || isOpen(player, system);
  };
  const list = inPanel(player, panelType).flatMap(([key, subs]) =>
    isWithin(key) ? [{ key, value: sumOf(subs) }] : [],
  );
  player.send(SC844_ActivityShowSubTabSchema, { panelType, list });
}

function tellIcons(player: Player) {
  const list = Object.values(rowsOf(systemOpenTables.tbActivityIconData)).flatMap(({ id, sysID }) => {
    const events = inPanel(player, Number(id));
    const value = events.reduce((sum, [, subs]) => sum + sumOf(subs), 0);
    return events.length && isOpen(player, sysID) ? [{ key: Number(id), value }] : [];
  });
  const told = toldTo(player);
  const icons = JSON.stringify(list);
  if (icons !== told.icons) player.send(SC843_ActivityShowIconSchema, { list });
  told.icons = icons;
}

export function beginNews(player: Player) {
  Object.assign(toldTo(player), { waiting: waitingOf(player), icons: undefined });
  tellIcons(player);
}

/** Looks what has become claimable or has gone, and tells it. Deeds and claims do so by themselves. */
export function review(player: Player) {
  const told = toldTo(player);
  const before = told.waiting;
  if (!before) return;
  const now = (told.waiting = waitingOf(player));
  const panels = new Set<number | undefined>();
  for (const id of new Set([...before.keys(), ...now.keys()])) {
    const [known, waiting] = [before.get(id), now.get(id)];
    if (known && waiting && String([...known]) === String([...waiting])) continue;
    panels.add(mainRow(id)?.panelType);
    const fresh = [...(waiting?.keys() ?? [])].filter((sub) => !known?.has(sub));
    for (const index of fresh) player.send(SC822_NoticeCanRewardSchema, { id, index });
    // Many pages pay no heed to the notice.
    if (fresh.length) Activity.of(player, id)?.show();
  }
  if (told.claimsOf !== undefined && panels.has(told.claimsOf)) tellClaimable(player, told.claimsOf);
  if (told.tabsOf !== undefined && panels.has(told.tabsOf)) tellTabs(player, told.tabsOf);
  tellIcons(player);
  if (panels.size) player.changed();
}
