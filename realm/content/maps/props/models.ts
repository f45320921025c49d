import type { Mesh } from '../mesh/Mesh';
import { broadleaf, pine } from './trees';

/** How every kind of thing is built. The variant picks one of its looks. */
export const models: Record<string, (mesh: Mesh, variant: number) => void> = {
  oak: (mesh, variant) =>
    broadleaf(mesh, {
      height: 430 + (variant % 3) * 60,
      spread: 160 + (variant % 2) * 30,
      trunk: 17,
      clumps: 13,
      bark: 0x6b5a48,
      crown: { dark: 0x2c4a1c, light: 0x86a63e, leaf: 14, dense: 0.02 },
    }),
  pine: (mesh, variant) => pine(mesh, 470 + variant * 50, 130 + (variant % 2) * 25, 0x1c3a26, 0x5f8048),
};
