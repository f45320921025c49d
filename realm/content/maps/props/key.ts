import type { Thing } from '../layout/MapLayout';

/** The name under which the picture of a thing is kept: its kind, look and turn. */
export const thingKey = (thing: Thing) => `${thing.kind}/${thing.variant ?? 0}/${thing.yaw ?? 0}`;

export function parseKey(key: string) {
  const [kind, variant, yaw] = key.split('/');
  return { kind, variant: Number(variant), yaw: Number(yaw) };
}
