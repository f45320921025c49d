import { type LegendKey, legendPieces } from '../../tables/legendPieces';
import type { Shell } from '../core/Shell';
import { exhibit, moved, upright } from '../grades';
import { bell, cauldron, gourd, jadeRing, pagoda } from '../props/treasures';
import { sabre, staff, sword } from '../props/weapons';
import type { Variant } from '../Sculptor';

/** A weapon for the hand is too thin to be looked at alone. */
const broad = (shells: Shell[]) => moved(shells, ([x, y, z]) => [x * 1.7, y * 1.7, z]);

/** The blades are without their tassels, which would stand off sideways. */
const shapes: Record<LegendKey, [height: number, shells: () => Shell[]]> = {
  legendSword: [120, () => broad(upright(sword().slice(0, -1), 18))],
  legendSabre: [120, () => broad(upright(sabre().slice(0, -1), 18))],
  legendStaff: [180, () => broad(upright(staff(), 62))],
  legendBell: [120, bell],
  legendPagoda: [120, pagoda],
  legendCauldron: [120, cauldron],
  legendRing: [130, jadeRing],
  legendGourd: [120, gourd],
};

export default legendPieces.map(({ key, name }) => ({
  id: key,
  name,
  ...exhibit(...shapes[key]),
})) satisfies Variant[];
