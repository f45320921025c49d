// What follows from the player's settings, and the settings that follow the frame rate.
import { EventEnum } from '../../core/EventEnum';
import { Global } from '../../core/Global';
import { MessageManager } from '../../core/MessageManager';
import { SetType } from '../../core/SetType';
import { timer } from '../../kit/time/Timer';
import type { SetVo } from '../settings/SetVo';
import { FrameRate } from './FrameRate';
import { upDateAutoUseItem } from './health';

const { keys, mainType } = SetType;

const autoUses: readonly number[] = [keys.USE_MEDICINE, keys.USE_RANDOM_ITEM, keys.USE_BACK_ITEM];

/** The switches that say whom the player sees, and how much of him. */
const blocks: readonly number[] = [
  keys.BLOCK_TITLE,
  keys.BLOCK_OTHER_PLAYER,
  keys.BLOCK_OTHER_WING,
  keys.BLOCK_SAME_FAMILY,
  keys.BLOCK_SAME_TEAM,
  keys.BLOCK_OTHER_PET,
  keys.BLOCK_OTHER_ELVE,
];

/** Slow frames switch on the first, very slow ones both. Only the second come back. */
const light = [
  keys.BLOCK_TITLE,
  keys.BLOCK_OTHER_ELVE,
  keys.BLOCK_OTHER_PET,
  keys.BLOCK_OTHER_WING,
  keys.BLOCK_SHAKE,
];
const heavy = [keys.BLOCK_OTHER_PLAYER, keys.SIMPLE_PLAYER, keys.BLOCK_SKILL_EFFECT];

export function watchSettings() {
  MessageManager.on(EventEnum.GAME_SET, null, onChangeSet);
  // Many phones never draw more than the good tier asks for.
  for (const well of [EventEnum.FPS_GREAT, EventEnum.FPS_GOOD] as const)
    MessageManager.on(well, null, () => onFpsStateChange(heavy, false));
  MessageManager.on(EventEnum.FPS_BAD, null, () => onFpsStateChange(light, true));
  MessageManager.on(EventEnum.FPS_POOR, null, () => onFpsStateChange([...light, ...heavy], true));
}

const rate = new FrameRate();

/** Phones grow hot, and slow. What slows a desktop is mostly something else, and passes. */
export const watchFrameRate = () => timer.frameLoop(1, rate, countFrame);

function countFrame() {
  if (document.hidden || Global.model.scene.isHideMainByUI) return rate.restart();
  const tier = rate.count(timer.currTimer);
  if (tier) MessageManager.event(tier);
}

/** Fills the filter of drops from those rows, or from all. */
export function onUpDateDropSet(rows: readonly SetVo[] = Global.model.settings.getPickupSetData()) {
  const { drops, settings } = Global.model;
  for (const row of rows) drops.dropSet.write(row, settings.getData(row.id) ?? '');
  drops.refilter();
}

function onChangeSet(key: number) {
  const row = Global.model.settings.SetVo[key];
  if (!row) return;
  if (autoUses.includes(key)) upDateAutoUseItem();
  else if (blocks.includes(key)) MessageManager.event(EventEnum.SPRITE_CHANGE_BLOCK);
  else if (row.mainType === mainType.pickup) onUpDateDropSet([row]);
}

function onFpsStateChange(switches: readonly number[], on: boolean) {
  for (const key of switches) Global.model.settings.setValueByFps(key, on);
}
