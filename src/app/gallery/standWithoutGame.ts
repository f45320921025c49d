import { Global } from '../../core/Global';
import { Lang } from '../../core/Lang';
import { loader } from '../../kit/load/Loader';
import { addLayers } from '../../ui/layers';
import { registerPages, registerWindows } from '../../ui/windows';
import { gamePages, gameWindows } from '../game/features';
import { startWindows } from '../startup/startWindows';
import { bringSamplePlayer } from './samplePlayer';

/** Gives a stage what the game has before its first window opens: the real content, and a made-up player. */
export async function standWithoutGame() {
  loader.basePath = '/web/';
  addLayers();
  await loader.load(['Common', 'GameMain', 'ButtonTitle'].map((name) => `${loader.atlasPath}${name}.atlas`));
  const tables = await loader.load('assets/data/all.data', { type: 'bytes' });
  if (tables) {
    Global.initTable(tables);
    Lang.parser();
  }
  bringSamplePlayer();
  registerWindows({ ...startWindows, ...gameWindows });
  registerPages(gamePages);
}
