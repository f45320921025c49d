// How things lie in the cells of a bag: the realm stows them by these rules, and the client tells by them what fits.
import { type Amount, standsFor } from './goods';

/** What one cell holds. */
export interface Stack {
  /** Of a record that lies somewhere. */
  readonly realId?: string;
  readonly id: string;
  readonly count: number;
  readonly bind: boolean;
  readonly star?: number;
  /** The moment at which it vanishes; 0 or none for never. */
  readonly expires?: number;
}

/** What comes into a bag, or is taken from it: goods, or the record of a cell. */
export type Load = Amount | Pick<Stack, 'realId' | 'id' | 'count' | 'bind'>;

/** As many of a template as one cell holds. */
export type StackSize = (id: string) => number;

/** Whether two stacks can be joined. */
export const areAlike = (a: Omit<Stack, 'count'>, b: Omit<Stack, 'count'>) =>
  a.id === b.id && a.bind === b.bind && (a.expires || 0) === (b.expires || 0);

type Order = Pick<Stack, 'bind' | 'star' | 'expires'>;
const endOf = ({ expires }: Order) => expires || Number.MAX_SAFE_INTEGER;

/** Sorts the stacks of one template as they are used up: what vanishes first, then bound ones, then those with the fewest stars. */
export const usedUpFirst = (a: Order, b: Order) =>
  endOf(a) - endOf(b) || Number(b.bind) - Number(a.bind) || (a.star ?? 0) - (b.star ?? 0);

/**
 * The free cells that gains need, in a bag that holds those stacks already: money needs none, nor does what joins a
 * stack. What is paid from the bag first makes room; so the answer may be below 0.
 */
export function cellsFor(
  gains: readonly Load[],
  bag: readonly Stack[],
  sizeOf: StackSize,
  costs: readonly Load[] = [],
): number {
  const left = [...bag];
  for (const cost of costs.filter(isItem)) spend(left, cost);
  const wanted: Stack[] = [];
  for (const { id, bind, count } of gains.filter(isItem)) {
    const place = wanted.findIndex((one) => areAlike(one, { id, bind }));
    if (place < 0) wanted.push({ id, bind, count });
    else wanted[place] = { id, bind, count: wanted[place].count + count };
  }
  const cells = wanted.map((stack) => {
    const size = sizeOf(stack.id);
    const joined = left.reduce(
      (sum, one) => (areAlike(one, stack) ? sum + Math.max(0, size - one.count) : sum),
      0,
    );
    return Math.ceil(Math.max(0, stack.count - joined) / size);
  });
  return cells.reduce((sum, one) => sum + one, left.length - bag.length);
}

const isItem = (load: Load): load is Exclude<Load, Amount> => 'id' in load && !standsFor(load.id);

/** Of that very record, or of any of its template. */
function spend(bag: Stack[], { realId, id, count }: Exclude<Load, Amount>) {
  let due = count;
  const stacks = bag.filter((one) => (realId ? one.realId === realId : one.id === id));
  for (const stack of stacks.sort(usedUpFirst)) {
    const taken = Math.min(due, stack.count);
    if (!taken) return;
    due -= taken;
    const rest = stack.count > taken ? [{ ...stack, count: stack.count - taken }] : [];
    bag.splice(bag.indexOf(stack), 1, ...rest);
  }
}
