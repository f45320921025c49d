import type { NavConstraintShape } from './mesh/NavConstraintShape';
import type { NavMesh } from './mesh/NavMesh';

/** A blocked area and the mesh that it was put into, which a map switch may have replaced since. */
export interface DynamicAreaObj {
  readonly shape: NavConstraintShape;
  readonly mesh: NavMesh;
}

/** The current map, as far as blocked areas are concerned. */
export interface BlockableMap {
  readonly mesh: NavMesh | null;
  /** The map's obstacle outlines. */
  readonly coordinates: readonly (readonly number[])[];
}

/**
 * Areas that are blocked for a while, such as the ring of tiles around a trap. Routes lead around them; the walk grid
 * knows nothing of them.
 */
export class DynamicBlockAreas {
  private readonly _areas = new Map<number | string, DynamicAreaObj>();

  constructor(private readonly _map: BlockableMap) {}

  /**
   * Blocks an outline in map pixels, four numbers per side; without one, the map's own outline of that number. An area
   * that is blocked already stays as it is.
   */
  addDynamicBlockArea(id: number | string, coordinates: readonly number[] | null = null) {
    const { mesh } = this._map;
    const outline = coordinates ?? this._map.coordinates[Number(id)];
    if (!mesh || !outline || this.hasDynamicBlock(id)) return;
    this._areas.set(id, { shape: mesh.insertConstraintShape(outline), mesh });
  }

  removeDynamicBlockArea(id: number | string) {
    const area = this._areas.get(id);
    area?.mesh.deleteConstraintShape(area.shape);
    this._areas.delete(id);
  }

  setSolidsByDynamicBlock(id: number | string, isSolid = true, coordinates: readonly number[] | null = null) {
    if (isSolid) this.addDynamicBlockArea(id, coordinates);
    else this.removeDynamicBlockArea(id);
  }

  hasDynamicBlock(id: number | string): boolean {
    return this.getDynamicBlockArea(id) !== undefined;
  }

  getDynamicBlockArea(id: number | string): DynamicAreaObj | undefined {
    const area = this._areas.get(id);
    return area?.mesh === this._map.mesh ? area : undefined;
  }
}
