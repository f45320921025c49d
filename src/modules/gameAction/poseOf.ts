import { zoomOf } from '../../ui/widgets/modelScale';
import type { StrategyGuideVo } from './tables';

const WEAPONS = { first: 500_000, end: 600_000 };
/** In a row: the angle at which a model faces the player. */
const FRONT = 180;

const plain = { zoom: 1, tilt: 0, turn: 0 };

/** Whom a row of advice shows, and how, as a `FigureBox` takes it. For a weapon it is nobody: the player himself. */
export function poseOf(
  { icon, controlZoom, controlAngle }: Pick<StrategyGuideVo, 'icon' | 'controlZoom' | 'controlAngle'>,
  sex: number,
): typeof plain & { role?: string } {
  const ids = icon.split(';');
  if (ids.length > 1) return { ...plain, role: ids[sex] };
  if (Number(icon) >= WEAPONS.first && Number(icon) < WEAPONS.end) return plain;
  if (!Number(controlZoom)) return { ...plain, role: icon };
  const [x = 0, y = FRONT] = controlAngle ? controlAngle.split(';').map(Number) : [];
  return { role: icon, zoom: zoomOf(controlZoom), tilt: x, turn: y - FRONT };
}
