import { create } from '@bufbuild/protobuf';
import { PlayerInfoSchema, SC222_ShengWuInitSchema } from '#proto/player';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { viewedPlayer, type Wearer } from '../../ui/Wearer';
import { ShengwuMediator } from './ShengwuMediator';

const info = create(PlayerInfoSchema, { shengwuData: [{ type: 1, level: 12, star: 4 }] });
const somebody: Wearer = Object.create(viewedPlayer, { info: { value: info } });

export const windowSamples: WindowSamples = {
  OtherShengwu: { type: ShengwuMediator, params: () => ({ type: 1, wearer: somebody }) },
};

/** The first waits for its next star, the second has all it needs, the third is at the top, and the fourth is closed. */
export const told: Told = () => [
  create(SC222_ShengWuInitSchema, {
    shengWuData: [
      { type: 1, orderBy: 1, level: 2, star: 4, shengWuVal: 1 },
      { type: 2, orderBy: 1, level: 1, star: 9, shengWuVal: 99_999 },
      { type: 3, orderBy: 1, level: 100, star: 10 },
    ],
  }),
];
