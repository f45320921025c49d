// Every character and weapon of the catalogue, each a job of its own.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import { models, variants, weapons } from './catalogue';
import type { makeMaterials, makeModel, makeWeapon, Order } from './painter';
import type { Sculptor } from './Sculptor';
import { arms, figures } from './sculptors';

/**
 * Resolved against this module, so the working directory doesn't matter. The painter is imported
 * above for its types only and reaches the workshop as a URL.
 */
const painter = new URL('./painter.ts', import.meta.url);

/**
 * Only lists the work: the workshop is called when a job's run is. An id without a sculptor throws
 * while the list is being built.
 */
export function jobs(): Job[] {
  const strays = variants.filter(({ id }) => ![...models, ...weapons].some((model) => model.id === id));
  if (strays.length) throw new Error(`The catalogue has no original ${strays.map(({ of }) => of)}`);
  return [
    {
      name: 'materials',
      sources: [painter],
      run: () => workshop.run<typeof makeMaterials>(painter, 'makeMaterials', undefined),
    },
    ...models.map((entry) => {
      const order = { ...orderOf(entry.id, figures), entry };
      return job(order, () => workshop.run<typeof makeModel>(painter, 'makeModel', order));
    }),
    ...weapons.map(({ id }) => {
      const order = orderOf(id, arms);
      return job(order, () => workshop.run<typeof makeWeapon>(painter, 'makeWeapon', order));
    }),
  ];
}

/**
 * A variant borrows the sculptor of the model named in its of but keeps its own id: id b with of a
 * gets a's sculptor, the name b and b's variant file. Other ids look up themselves and have no
 * variant file.
 */
function orderOf(id: string | number, sculptors: Record<string, Sculptor | undefined>): Order {
  const variant = variants.find((one) => one.id === id);
  const sculptor = sculptors[variant?.of ?? id];
  if (!sculptor) throw new Error(`Nobody models ${id}`);
  return { id: String(id), sculptor, variantFile: variant && `variants/${variant.file}` };
}

function job(order: Order, run: Job['run']): Job {
  // flat lets file be one name or a list, and makes the empty array vanish when there is no
  // variant.
  const files = [order.sculptor.file, order.variantFile ?? []].flat();
  const sources = files.map((file) => new URL(`${file}.ts`, import.meta.url));
  return { name: order.id, sources: [painter, ...sources], facts: order, run };
}
