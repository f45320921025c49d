import type { Contributions } from '../../core/contributions';
import { Trace } from '../../core/Trace';
import type { WindowLoader } from '../../ui/windows';

/** What a feature's door, `modules/<name>/feature.ts`, may export; also rows for the lists that others keep. */
export interface Feature extends Partial<Contributions> {
  /** Classes by their names in `Global.model`; each is made when it is first asked for. */
  readonly models?: Record<string, new () => unknown>;
  readonly windows?: Record<string, WindowLoader>;
  /** Pages that stand in another feature's window, which finds them by `lentPage`. */
  readonly pages?: Record<string, WindowLoader>;
  /** Folders of the features that have their turn before this one, at each of the moments below. */
  readonly after?: readonly string[];

  /** Once, before the player's login is sent: only for handlers that must stand before its answer. */
  prepare?(): void;
  /** Once, when the player's data and the stage layers are there: listen to messages and events. */
  start?(): void;
  /** When all have started, and again after a reconnect: take from the login, ask for what the first map needs. */
  load?(): void;
  /** When the player stands in the world, and again after a reconnect: ask for all the rest. */
  enter?(): void;
}

export type Moment = 'prepare' | 'start' | 'load' | 'enter';

/** As they were found, but each behind those of its `after`. A name that no feature has is passed over. */
export function inOrder(found: ReadonlyMap<string, Feature>): Map<string, Feature> {
  const ordered = new Map<string, Feature>();
  const place = (name: string, waiting: readonly string[]) => {
    const feature = found.get(name);
    if (!feature || ordered.has(name)) return;
    if (waiting.includes(name)) throw new Error(`Features wait for each other: ${waiting.join(', ')}`);
    for (const earlier of feature.after ?? []) place(earlier, [...waiting, name]);
    ordered.set(name, feature);
  };
  for (const name of found.keys()) place(name, []);
  return ordered;
}

/** Doors' exports that are no list. */
const own: ReadonlySet<string> = new Set([
  'after',
  'prepare',
  'start',
  'load',
  'enter',
] satisfies (keyof Feature)[]);

/**
 * The lists that the features export, each with the rows of all. Two must not claim one key: the later would win in silence. Nor can a
 * mere function be one: nobody would hear of it.
 */
export function together(features: ReadonlyMap<string, Feature>): Record<string, object> {
  const lists: Record<string, Record<string, unknown> | unknown[]> = {};
  for (const [folder, feature] of features) {
    for (const [name, rows] of Object.entries(feature)) {
      if (own.has(name)) continue;
      if (typeof rows !== 'object') throw new Error(`"${name}" of the feature ${folder} is no list`);
      // All go into one object: a copy for each of a hundred features would be felt at every start.
      const all = (lists[name] ??= Array.isArray(rows) ? [] : {});
      if (Array.isArray(all)) {
        all.push(...(rows as unknown[]));
        continue;
      }
      const taken = Object.keys(rows).find((key) => key in all);
      if (taken) throw new Error(`"${taken}" of the feature ${folder} is declared by another one, too`);
      Object.assign(all, rows);
    }
  }
  return lists;
}

/** A feature that fails is reported, and does not keep the others from their turn. */
export function tell(features: ReadonlyMap<string, Feature>, moment: Moment) {
  for (const [name, feature] of features) {
    try {
      feature[moment]?.();
    } catch (error) {
      Trace.error(`The feature ${name} failed to ${moment}`, error);
    }
  }
}
