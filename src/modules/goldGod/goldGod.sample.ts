/*
 * Sets up the gold god's tracker and countdown bar for the gallery without a server. `inWave`
 * writes a message and a kill straight into the model, where the tracker finds them when it opens.
 */
import { create } from '@bufbuild/protobuf';
import { SC1071_MammonCopyDataUpdateSchema } from '#proto/copymap';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { GameEnum } from '../../core/GameEnum';
import { Global } from '../../core/Global';
import { inDungeon } from '../../ui/testing/inDungeon';
import { GoldGodCountDown } from './GoldGodCountDown';
import { GoldGodTrackMediator } from './GoldGodTrackMediator';
import { Phase } from './phases';

/** In the first or the last wave of its map. */
const inWave = (at: 0 | -1) =>
  inDungeon(GameEnum.MAP_COPY_TYPE_GOLD_GOD, {}, () => {
    const { goldGod, scene, tabBase } = Global.model;
    // Rows keep the order of the table, so -1 takes the map's last one. The tracker draws it as
    // the boss only if it is alone in its wave.
    const row = tabBase.tbSingleCopyList.filter(({ mapId }) => mapId === scene.currentMapID).at(at);
    // No pause times are given, so the sample stands in the middle of a fight.
    goldGod.goldGodCopyInfo = create(SC1071_MammonCopyDataUpdateSchema, { wave: row?.wave, booHpPer: 62.5 });
    // Kills are stored by template, so the spawn has to be resolved first, as the tracker does.
    // One kill makes the count differ from the full number.
    const kind = scene.mosterresPawn[row?.monsterId ?? '']?.monstermodelid ?? '';
    goldGod.goldGodKillMonsters = { [kind]: 1 };
  });

export const windowSamples: WindowSamples = {
  GoldGodTrack: { type: GoldGodTrackMediator, ...inWave(0) },
  GoldGodBossTrack: { type: GoldGodTrackMediator, ...inWave(-1) },
  GoldGodCountDown: { type: GoldGodCountDown, params: () => [Phase.NEXT_WAVE, Global.serverTime + 30_000] },
};
