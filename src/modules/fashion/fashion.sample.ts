/*
 * Feeds the gallery with samples: the window for changing looks on a plainly dressed player, and
 * an info answer from the realm in which he owns and wears appearances.
 */
import { create } from '@bufbuild/protobuf';
import { SC1150_FashionInfoSchema } from '#proto/fashion';
import type { Told } from '../../../gallery/spokenRealm';
import type { WindowSamples } from '../../../gallery/windowSamples';
import { Global } from '../../core/Global';
import { dressed, Outfit } from '../../ui/testing/dressed';
import { UIEnum } from '../../ui/UIEnum';

export const windowSamples: WindowSamples = {
  ChangeGuiseWorn: { of: UIEnum.CHANGEGUISE, ...dressed(Outfit.PLAIN) },
};

/** Of each kind he has two: one that he wears, and one that he has raised. */
export const told: Told = () => {
  const kinds = Object.entries(Global.model.fashion.vosByType);
  // Levels go by position in this flat list, so they alternate 1, 13 within a kind as long as each
  // kind gives two rows. The first, at level 1, is the one worn.
  const owned = kinds.flatMap(([, rows = []]) => rows.slice(0, 2));
  return [
    create(SC1150_FashionInfoSchema, {
      data: owned.map(({ id }, i) => ({ id, lv: i % 2 ? 13 : 1 })),
      used: kinds.map(([kind, rows]) => ({ key: Number(kind), value: rows?.[0].id })),
    }),
  ];
};
