// Every 2D picture of the interface: atlases below res/atlas, and files below bigImage and assets.
import type { Job } from '../building/Job';
import { workshop } from '../building/Workshop';
import { type Order, planOrders } from './orders';
import type { work } from './painter';
import { paintings } from './paintings';
import type { work as paintOne } from './paintings/painter';
import { clientWishes } from './requests';

/**
 * Resolved against this module, so the working directory does not matter; the same address serves
 * as a job's source and as the module that the workshop runs.
 */
const painter = new URL('./painter.ts', import.meta.url);
const bigPainter = new URL('./paintings/painter.ts', import.meta.url);

export async function jobs(): Promise<Job[]> {
  const paths = Object.keys(paintings);
  const orders = await planOrders(clientWishes(), paths);
  return [...paths.map(paintingJob), ...orders.map(orderJob)];
}

function paintingJob(path: string): Job {
  return {
    name: path,
    sources: [bigPainter],
    run: () => workshop.run<typeof paintOne>(bigPainter, 'work', path),
  };
}

function orderJob(order: Order): Job {
  // The list leaves the facts because it is named as a source instead; the painter still receives
  // the whole order with it.
  const { list, ...facts } = order;
  return {
    name: order.name,
    sources: list ? [painter, new URL(list)] : [painter],
    facts,
    run: () => {
      // An empty text counts as missing just like an absent one; the message changes nothing about
      // the order.
      const guessed = order.requests.filter(({ text }) => !text).map(({ path }) => path);
      if (guessed.length) console.log(`To be drawn from their names only: ${guessed.join(', ')}`);
      return workshop.run<typeof work>(painter, 'work', order);
    },
  };
}
