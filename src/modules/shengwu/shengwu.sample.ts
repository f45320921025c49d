import { create } from '@bufbuild/protobuf';
import { PlayerInfoSchema } from '#proto/player';
import type { WindowSamples } from '../../app/gallery/windowSamples';
import { viewedPlayer, type Wearer } from '../../ui/Wearer';
import { ShengwuMediator } from './ShengwuMediator';

const info = create(PlayerInfoSchema, { shengwuData: [{ type: 1, level: 12, star: 4 }] });
const somebody: Wearer = Object.create(viewedPlayer, { info: { value: info } });

export const windowSamples: WindowSamples = {
  OtherShengwu: { type: ShengwuMediator, params: () => ({ type: 1, wearer: somebody }) },
};
