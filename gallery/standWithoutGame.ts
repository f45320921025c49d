import { gamePages, gameWindows } from '../src/app/game/features';
import { startWindows } from '../src/app/startup/startWindows';
import { Global } from '../src/core/Global';
import { Lang } from '../src/core/Lang';
import { loader } from '../src/kit/load/Loader';
import { addLayers } from '../src/ui/layers';
import { registerPages, registerWindows } from '../src/ui/windows';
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
