// For tests: what no window shows, but the screen around the hero.
import { create } from '@bufbuild/protobuf';
import { SpritePointSchema } from '#proto/base';
import { contributions } from '../src/core/contributions';
import { Global } from '../src/core/Global';
import { nameOf } from './pressed';
import type { WindowSamples } from './windowSamples';

export function standInTown() {
  const { scene, user } = Global.model;
  Object.assign(scene, { currentMapID: scene.mainMapId, currentMap: scene.mapCfgClient[scene.mainMapId] });
  user.data.commonData.point ??= create(SpritePointSchema, { x: 30, y: 40 });
}

/** Red dots, the lines of the chat and whether the menu is folded hang on what has been looked at before. */
const HANG_ON_OTHERS = ['MainMenuMediator', 'MainChatPhoneMediator'];

/** Each part of the main screen, by the name of its class; `all` also those that can't be looked at by themselves. */
export async function loadMainScreen(all = false): Promise<WindowSamples> {
  const types = await Promise.all((contributions.mainParts ?? []).map(({ load }) => load()));
  const samples = types.map((type) => [nameOf(type), { type, params: standInTown }] as const);
  return Object.fromEntries(samples.filter(([name]) => all || !HANG_ON_OTHERS.includes(name)));
}
