/*
 * Turns an order into asset files by importing a sculptor's module at run time and calling the
 * export it names. A variant, if the order has one, can replace the shape, dye it, add shells or
 * set the effect. Models end in roleFiles and weapons in groupFiles, and both then get their paths
 * put under assets/.
 */
import type { Output } from '../building/Job';
import type { ModelEntry } from './catalogue';
import { dyed } from './core/dye';
import type { Figure } from './core/Figure';
import { groupFiles } from './core/group';
import { roleFiles, sharedMaterials } from './core/role';
import type { Shell } from './core/Shell';
import type { Dye, Sculptor, Variant } from './Sculptor';

export interface Order {
  id: string;
  sculptor: Sculptor;
  /** The file in variants/ that changes what the sculptor makes. */
  variantFile?: string;
}

const WEAPON_TEXTURE = 256;

const fileOf = (name: string) => new URL(`${name}.ts`, import.meta.url);

export async function makeModel(order: Order & { entry: ModelEntry }): Promise<Output[]> {
  const variant = await variantOf(order);
  const figure = (await variant?.sculpt?.()) ?? (await sculpt<Figure>(order.sculptor));
  // A shape sculpted by the variant skips the sculptor's dye. Otherwise the sculptor's dye goes on
  // first and the variant's over it, so swapping the two calls would change the colours.
  const shells = dye(variant?.sculpt ? figure.shells : dye(figure.shells, order.sculptor), variant);
  // Adornments see the figure before it is dyed, and join the shells later with their own colours.
  const adornments = (await variant?.adorn?.(figure)) ?? [];
  const entry = { ...order.entry, effect: variant?.effect ?? order.entry.effect };
  return inAssets(await roleFiles(entry, { ...figure, shells: [...shells, ...adornments] }));
}

export async function makeWeapon(order: Order): Promise<Output[]> {
  const variant = await variantOf(order);
  const shells = dye(await sculpt<Shell[]>(order.sculptor), { ...variant, dyeSkin: true });
  return inAssets(await groupFiles(order.id, shells, { texture: WEAPON_TEXTURE, effect: variant?.effect }));
}

export const makeMaterials = () => inAssets(sharedMaterials());

async function sculpt<T>({ file, name }: Sculptor): Promise<T> {
  const exported: Record<string, (() => T) | undefined> = await import(fileOf(file).href);
  if (!exported[name]) throw new Error(`${file}.ts exports no ${name}`);
  return exported[name]();
}

async function variantOf({ id, variantFile }: Order): Promise<Variant | undefined> {
  if (!variantFile) return undefined;
  const list: { default: Variant[] } = await import(fileOf(variantFile).href);
  // Ids are compared as text; without a match the order is made plain.
  return list.default.find((variant) => String(variant.id) === id);
}

const dye = (shells: Shell[], look?: Dye) => (look?.dye ? dyed(shells, look.dye, look.dyeSkin) : shells);

const inAssets = (files: Output[]) => files.map(({ path, data }) => ({ path: `assets/${path}`, data }));
