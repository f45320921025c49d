import { wingLooks } from '../../tables/wingLooks';
import { featheredWings } from '../props/wings';
import type { Variant } from '../Sculptor';

/** Every so many grades bring another pair of wings; between them the feathers grow. */
const GRADES_A_PAIR = 3;

export default wingLooks.map(({ name, colors }, i): Variant => ({
  id: String(600_001 + i),
  of: '70001',
  name,
  sculpt: () =>
    featheredWings({
      colors,
      length: 0.7 + 0.15 * (i % GRADES_A_PAIR),
      pairs: 1 + Math.floor(i / GRADES_A_PAIR),
    }),
}));
