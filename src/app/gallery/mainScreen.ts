// For tests: what no window shows, but the screen around the hero.
import { create } from '@bufbuild/protobuf';
import { SpritePointSchema } from '#proto/base';
import { contributions } from '../../core/contributions';
import { Global } from '../../core/Global';
import { nameOf } from './pressed';
import type { WindowSamples } from './windowSamples';

function standInTown() {
  const { scene, user } = Global.model;
  Object.assign(scene, { currentMapID: scene.mainMapId, currentMap: scene.mapCfgClient[scene.mainMapId] });
  user.data.commonData.point ??= create(SpritePointSchema, { x: 30, y: 40 });
}

/** Once made they hear what comes to other windows, and say some things only once: they are looked at, and no more. */
export const LASTING = ['MainMenuMediator', 'MainChatPhoneMediator'];

/** Each part of the main screen, by the name of its class. */
export async function loadMainScreen(): Promise<WindowSamples> {
  const types = await Promise.all((contributions.mainParts ?? []).map(({ load }) => load()));
  return Object.fromEntries(types.map((type) => [nameOf(type), { type, params: standInTown }]));
}
