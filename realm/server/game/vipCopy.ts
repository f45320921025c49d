/*
 * Keeps a player's progress through floors of boss stages, and pays for each stage won and again
 * for thresholds reached on a floor. The entrance picks the next stage of the floor asked for,
 * `fight` starts the copy, and a win writes the new standing, which the panel, red dot, ranking
 * and condition then read. During a copy the floor, the stage and the state of the shield travel
 * together in `extraParam`; `struck` reads them back and rewrites them once the shield is gone.
 */
import { RankingTypeEnum } from '#proto/base';
import {
  CS490_OpenVipTrialPanelSchema,
  CS491_ReceiveVipTrialSchema,
  SC490_OpenVipTrialPanelSchema,
  SC492_VipTrialCopyResultSchema,
} from '#proto/vip';
import { GameEnum } from '../../../src/core/GameEnum';
import { idOf, readEntries, readRewards } from '../../../src/core/helpers/goods';
import { MINUTE } from '../../../src/core/timeUnits';
import {
  inOrderOfVip,
  type TbVipCopyGuanqiaVo,
  type TbVipCopyVo,
  vipCopyTables,
} from '../../../src/modules/vipCopy/tables';
import { isEarned, readStage, SHIELD_PET, writeStage } from '../../../src/modules/vipCopy/terms';
import { isShielded, TRIAL_SHIELD, vipFloors } from '../../content/tables/trials';
import { resultOf } from '../amounts';
import { giveBuff, hasBuff, takeBuff } from '../combat/buffs';
import type { Hit } from '../combat/hooks';
import { runOf, startCopy } from '../copies/CopyRun';
import { packOf } from '../copies/waves';
import { type Feature, on } from '../feature';
import type { Player } from '../Player';
import { demand } from '../rules/conditions';
import { award } from '../rules/post';
import { demandOpen, isOpen } from '../rules/systems';
import { trade } from '../rules/trade';
import { rowsOf } from '../tables';
import { hasPet } from './pet/pets';

const SYSTEM = GameEnum.ID_VIP_SHILIAN;
const STAGE_TIME = 2 * MINUTE;
const letter = { title: '侠名试炼奖励', content: '背包已满，这是你通关侠名试炼所得的奖励。' };

interface Standing {
  guanka: number;
  receiveId: number[];
}

const floors = () => inOrderOfVip(rowsOf(vipCopyTables.vipCopyVos));
const stages = () => rowsOf(vipCopyTables.vipCopyStages);
/** By floor. */
const kept = (player: Player) => player.keep<Record<number, Standing>>('vipCopy', () => ({}));
/**
 * `guanka` is the number of the last stage won on a floor. As stages are won in order from 1, it
 * is also their count: floors standing at 10 and 3 give 13.
 */
const stagesWon = (player: Player) =>
  Object.values(kept(player)).reduce((sum, { guanka }) => sum + guanka, 0);
/**
 * The fallback is a new object that is not stored, so reading a floor creates no entry. A change
 * must be written through `kept`, or it is lost.
 */
const standingOn = (player: Player, floor: number): Standing =>
  kept(player)[floor] ?? { guanka: 0, receiveId: [] };

function claimable(player: Player, { id, awardCount }: TbVipCopyVo): number[] {
  const { guanka, receiveId } = standingOn(player, id);
  return awardCount
    .map(Number)
    .filter((threshold) => isEarned(threshold, guanka) && !receiveId.includes(threshold));
}

function show(player: Player, isSwitchTab = false) {
  const vipTrialData = Object.entries(kept(player)).map(([ceng, standing]) => ({
    ceng: Number(ceng),
    ...standing,
  }));
  player.send(SC490_OpenVipTrialPanelSchema, { vipTrialData, isSwitchTab });
}

function claim(player: Player, ceng: number, threshold: number) {
  const floor = floors().find(({ id }) => id === ceng);
  if (!floor || !claimable(player, floor).includes(threshold)) return;
  // `awardCount`, `awardMagics` and `awardParams` run in parallel: the place of the threshold in
  // the first picks its gift from the other two. The table holds thresholds as strings, hence the
  // conversion back.
  const place = floor.awardCount.indexOf(String(threshold));
  // The threshold is noted as received only if the trade went through, so a refused one can be
  // claimed again.
  if (trade(player, [], readEntries(floor.awardMagics[place], floor.awardParams[place])))
    kept(player)[ceng].receiveId.push(threshold);
}

function fight(
  player: Player,
  { ceng, id, mapId, monsterRefreshId, rewardMagic, rewardParam }: TbVipCopyGuanqiaVo,
) {
  startCopy(player, mapId, {
    lasts: STAGE_TIME,
    waves: [[packOf(monsterRefreshId)]],
    losesOnDeath: true,
    extraParam: writeStage(ceng, id, isShielded(id)),
    // The test is the same one that set the flag in `extraParam` above, so the flag and the buff
    // agree from the start.
    spawned: (_run, [boss]) => isShielded(id) && giveBuff(boss, TRIAL_SHIELD),
    ended(run, outcome) {
      const isWon = outcome === 'won';
      const goods = isWon ? readRewards(rewardMagic, rewardParam) : [];
      if (isWon) {
        // The spread keeps the thresholds already claimed on this floor while `guanka` moves on.
        // This comes before `show`, which would otherwise send the old standing.
        kept(player)[ceng] = { ...standingOn(player, ceng), guanka: id };
        award(player, goods, letter);
        show(player);
      }
      // Goes out after a loss too, then with an empty list of rewards.
      run.send(SC492_VipTrialCopyResultSchema, {
        result: resultOf(isWon),
        rewards: goods.map((one) => ({ id: idOf(one), result: one.count })),
      });
    },
  });
}

/** The trial bosses' map has an entrance of its own. `param` is the floor; the stage is his next one there. */
export const copyEntrances: Feature['copyEntrances'] = {
  [GameEnum.MAP_COPY_TYPE_TRIAL](player, { param }) {
    const floor = floors().find(({ id }) => String(id) === param);
    if (!floor || !demandOpen(player, SYSTEM) || !demand(player, floor.openMagic, floor.openParam)) return;
    const { guanka } = standingOn(player, floor.id);
    // After stage 3 he gets stage 4. Past the last stage no row matches, and nothing starts.
    const stage = stages().find(({ ceng, id }) => ceng === floor.id && id === guanka + 1);
    if (stage) fight(player, stage);
  },
};

/** A shield breaks when it has taken enough, and at once for who has the pet. */
export function struck({ caster: { player }, target }: Hit) {
  const run = player && runOf(target.map);
  // Blows land in other copies as well, so the map is matched against the stages before
  // `extraParam` is decoded as one of theirs.
  if (!run || !target.isBoss || !stages().some(({ mapId }) => mapId === run.map.facts.id)) return;
  const { floor, stage, hasShield } = readStage(run.extraParam);
  if (!hasShield) return;
  // Has to come before the test for the buff, so that the same blow finds the shield gone and
  // reports it.
  if (hasPet(player, SHIELD_PET)) takeBuff(target, TRIAL_SHIELD);
  if (hasBuff(target, TRIAL_SHIELD)) return;
  // With the flag cleared, later blows return early, and the run is informed once for its shield.
  run.extraParam = writeStage(floor, stage, false);
  run.inform();
}

export const messages = [
  on(CS490_OpenVipTrialPanelSchema, (player) => show(player, true)),
  on(CS491_ReceiveVipTrialSchema, (player, { ceng, id }) => {
    claim(player, ceng, id);
    show(player);
  }),
];

/** The client tests "checkVipTrialNum" by what it has been told. */
export const ready = (player: Player) => Object.keys(kept(player)).length > 0 && show(player);

export const conditions: Feature['conditions'] = {
  checkVipTrialNum: (player, least) => stagesWon(player) >= Number(least),
};

export const redDots = (player: Player) => ({
  DiamondCopy_0: isOpen(player, SYSTEM) && floors().flatMap((floor) => claimable(player, floor)).length,
});

/** The realm's own people have won stages of the first floor. */
export const matures: Feature['matures'] = (resident, place) => {
  const [{ id }] = floors();
  // Rounded down: with ten stages, a place of 0.37 gives stage 3, and one below 0.1 gives none.
  kept(resident)[id] = { guanka: Math.floor(place * vipFloors[0].stages.length), receiveId: [] };
};

export const rankings: Feature['rankings'] = { [RankingTypeEnum.VIPTRIAL]: stagesWon };
