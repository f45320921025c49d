/*
 * Makes one variant of the horse 60001 for each row of the carts table, sculpted from that row.
 */
import { carts } from '../../tables/carts';
import { cart } from '../props/cart';
import type { Variant } from '../Sculptor';

export default carts.map((look): Variant => ({
  id: look.id,
  of: '60001',
  name: look.name,
  entry: { about: 'a horse before an escort wagon', height: 228, actions: ['stand', 'walk', 'run'] },
  sculpt: () => cart(look),
}));
