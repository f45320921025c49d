/*
 * Opens a dungeon of waves while a section of its activity runs, and lets a player resume after
 * the last wave that he cleared in that section. The count of cleared waves is kept with the
 * player, whereas the figures for the client's bar live in a Progress tied to the run. The run's
 * callbacks, hits on the boss and standstills change that Progress, and show sends it whole. An
 * entry in progresses must therefore exist before show is called for a run.
 */
import { SC1071_MammonCopyDataUpdateSchema } from '#proto/copymap';
import { ActivityIds } from '../../../src/core/ActivityIds';
import { HuoYueDuTaskMainEnum } from '../../../src/modules/daily/tables';
import { GOLD_GOD, GOLD_GOD_MAP, WAVE_HOARD } from '../../content/maps/places/goldGod';
import { tell } from '../amounts';
import type { Hit } from '../combat/hooks';
import { Monster } from '../combat/Monster';
import { type CopyRun, runOf, startCopy } from '../copies/CopyRun';
import { wavesOf } from '../copies/waves';
import { dropsOn } from '../drops/Drops';
import { rollLoot } from '../drops/rollLoot';
import type { Feature } from '../feature';
import type { Player } from '../Player';
import { demandSection, runningSection, showButton } from '../rules/schedules';
import { TIP_COPY_OVER } from '../rules/tips';
import type { SceneMap } from '../scene/SceneMap';

const TIP_DONE = 20203;
// Milliseconds.
const FIRST_PAUSE = 3000;
const PAUSE = 10_000;
const PICKING_UP = 6000;
/**
 * Both are counted from the same moment, so the map closes ten seconds after the time for picking
 * up has passed.
 */
const AFTER_BOSS = { pickingUp: 15_000, closing: 25_000 };
const HEALTH_PERIOD = 500;

interface Progress {
  /** During a pause, the cleared one. Never 0: a client takes a pause without rows for the end. */
  wave: number;
  kills: Record<string, number>;
  pickUpTime: number;
  nextWaveTime: number;
  isHealthDue?: boolean;
}

const progresses = new WeakMap<CopyRun, Progress>();
/** The waves that he has cleared in the section that ends at `end`; it outlasts leaving. */
const kept = (player: Player) => player.keep('goldGod', () => ({ end: 0, cleared: 0 }));

function show(run: CopyRun, change: Partial<Progress> = {}) {
  // The change is merged into the stored progress, not just into this message, so later messages
  // repeat it.
  const { wave, kills, pickUpTime, nextWaveTime } = Object.assign(progresses.get(run)!, change);
  // The bar is a percentage: a boss with 250 of 1000 health gives 25, and without a boss it is 0.
  const boss = [...run.monsters].find(({ isBoss }) => isBoss);
  run.send(SC1071_MammonCopyDataUpdateSchema, {
    wave,
    pickUpTime,
    nextWaveTime,
    booHpPer: boss ? (100 * boss.hp) / boss.maxHp : 0,
    killMonsters: Object.entries(kills).map(([key, value]) => ({ key, value })),
  });
}

function killed(run: CopyRun, { template, tile }: Monster, player: Player) {
  const { kills } = progresses.get(run)!;
  kills[template.id] = (kills[template.id] ?? 0) + 1;
  // While others of the wave stand, only the count is sent. The rest runs for the last one, which
  // the run must already have taken out of monsters.
  if (run.monsters.size) return show(run);
  // Stored at once, so that a player who leaves during the pause does not fight this wave again.
  kept(player).cleared = run.wave;
  // The message follows with the next wave's announcement, or with the end.
  progresses.get(run)!.pickUpTime = player.game.now() + PICKING_UP;
  // The hoard falls where the last monster of the wave died, but not when that was the boss.
  if (template.id !== GOLD_GOD) dropsOn(run.map).scatter(rollLoot(player, WAVE_HOARD, 0), tile, player);
}

export const entrances: Feature['entrances'] = {
  [GOLD_GOD_MAP](player) {
    const { game } = player;
    const section = demandSection(player, ActivityIds.GOLD_GOD);
    if (!section) return;
    // The end of a section serves as its identity: a different one starts the count again at 0.
    if (kept(player).end !== section.end) Object.assign(kept(player), { end: section.end, cleared: 0 });
    const { cleared } = kept(player);
    const waves = wavesOf(GOLD_GOD_MAP);
    if (cleared >= waves.length) return tell(player, TIP_DONE);
    // The run may last only as long as the section still does. In the callbacks, cleared stays the
    // count at entry, while the kept one moves on with each wave.
    const run = startCopy(player, GOLD_GOD_MAP, {
      lasts: section.end - game.now(),
      overCd: AFTER_BOSS.closing,
      // After entering with 2 waves cleared, wave 3 comes after 3 seconds and wave 4 after a pause
      // of 10.
      pause: (wave) => (wave === cleared + 1 ? FIRST_PAUSE : PAUSE),
      arrived: (run) =>
        run.wave > cleared &&
        show(run, run.nextWaveTime > game.now() ? { nextWaveTime: run.nextWaveTime } : {}),
      announced: (run) => show(run, { nextWaveTime: run.nextWaveTime }),
      spawned: (run) => show(run, { wave: run.wave, kills: {}, nextWaveTime: 0 }),
      killed: (run, monster) => killed(run, monster, player),
      ended(run, outcome) {
        if (outcome === 'lost') tell(player, TIP_COPY_OVER);
        // Any outcome but a victory closes the map after 3 seconds.
        const stay = outcome === 'won' ? AFTER_BOSS.closing : FIRST_PAUSE;
        run.map.closeAfter(stay);
        if (outcome === 'won')
          show(run, { pickUpTime: game.now() + AFTER_BOSS.pickingUp, nextWaveTime: game.now() + stay });
        ready(player);
      },
    });
    // Makes the run continue with the wave after the last cleared one.
    run.wave = cleared;
    // Until the next wave comes the client shows the last one, of which nothing is left.
    const last = waves[cleared - 1] ?? [];
    const kills = Object.fromEntries(last.map(({ templateId, count }) => [templateId, count]));
    // A first entry shows wave 1 without kills; an entry after 3 cleared waves shows wave 3 with
    // its full counts.
    progresses.set(run, { wave: Math.max(cleared, 1), kills, pickUpTime: 0, nextWaveTime: 0 });
  },
};

export function ready(player: Player) {
  const { end, cleared } = kept(player);
  // The kept end must be that of the running section, so a finished count from an earlier one does
  // not mark this one as over.
  const isOver =
    end === runningSection(player.game, ActivityIds.GOLD_GOD)?.end && cleared >= wavesOf(GOLD_GOD_MAP).length;
  showButton(player, ActivityIds.GOLD_GOD, isOver);
}

export function struck({ target }: Hit) {
  const run = target instanceof Monster && target.template.id === GOLD_GOD ? runOf(target.map) : undefined;
  const progress = run && progresses.get(run);
  if (!run || !progress || progress.isHealthDue) return;
  // The first hit schedules one message and the flag swallows the hits until then. Nothing is
  // lost, since show reads the health when it sends: ten hits within half a second make one
  // message.
  progress.isHealthDue = true;
  run.map.after(HEALTH_PERIOD, () => show(run, { isHealthDue: false }));
}

/** What the bar counts down is put off as the dungeon's own times are. */
export function stoodStill(map: SceneMap, ms: number) {
  const run = runOf(map);
  const progress = run && progresses.get(run);
  // Zero means that nothing is being counted down and has to stay zero, so only set times are
  // moved.
  if (progress?.pickUpTime) progress.pickUpTime += ms;
  if (progress?.nextWaveTime) progress.nextWaveTime += ms;
}

export const dailyDeeds: Feature['dailyDeeds'] = {
  [HuoYueDuTaskMainEnum.DIAMONDSGOD]: (deed) => deed.kind === 'dungeon' && deed.mapId === GOLD_GOD_MAP,
};
