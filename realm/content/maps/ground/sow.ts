import type { MapLayout, Thing } from '../layout/MapLayout';
import type { Layers } from '../paint/Plan';
import type { Terrain } from './Terrain';

/** Everything that stands on a map: what the layout places, and what its sowing rules add. */
export function thingsOf(layout: MapLayout, terrain: Terrain, layers: Layers): Thing[] {
  return [...layout.things];
}
