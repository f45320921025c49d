import { vi } from 'vitest';
import type { Place } from '../core/helpers/tiles';
import { ComponentConst } from './entity/ComponentConst';
import { EntityState } from './entity/EntityState';
import { EntityType } from './entity/EntityType';
import type { GameEntity } from './entity/GameEntity';
import { MapModel } from './map/MapModel';
import type { Waypoint } from './path/Waypoint';

/** For tests: an entity that stands where it is put, and keeps the path that it is given. */
export class TestEntity {
  entityType: number = EntityType.PLAYER;
  isCameraObj = false;
  readonly dataInfo: { id: string; death: boolean };
  state: EntityState = EntityState.IDLE;
  readonly position = {
    tile_x: 0,
    tile_y: 0,
    angle: 0,
    getBlockX: () => 0,
    getBlockY: () => 0,
    get areaID() {
      return MapModel.instance.getTileArea(this.tile_x, this.tile_y);
    },
  };
  move = newMove();
  /** Head, figure and motions: they take everything and do nothing. */
  readonly looks = new Proxy({ char: { removeStage() {} } } as Record<string, unknown>, {
    get: (known, name: string) => known[name] ?? (() => {}),
  });
  readonly jump = { isJumping: false, jumpEndFunc: [] as (() => void)[], canMove: () => true };

  constructor(
    readonly key: string,
    readonly isMain = false,
    readonly skill?: { skillEndFun: (() => void) | null; canBreak: boolean },
  ) {
    this.dataInfo = { id: key, death: false };
  }

  at(x: number, y: number): this {
    this.position.tile_x = x;
    this.position.tile_y = y;
    return this;
  }

  /** The walk, from the next tile on. */
  get path(): Place[] {
    return this.move.movePathArr;
  }

  getComponent(kind: number) {
    if (kind === ComponentConst.SKILL) return this.skill;
    const parts: Record<number, unknown> = {
      [ComponentConst.STATE]: this.jump,
      [ComponentConst.POSITION]: this.position,
      [ComponentConst.MOVE]: this.move,
      [ComponentConst.FSM]: {
        canSwitch: () => true,
        switchState: (state: EntityState) => {
          this.state = state;
        },
      },
    };
    return parts[kind] ?? this.looks;
  }

  get isJumping() {
    return this.jump.isJumping;
  }
  get positionComponent() {
    return this.position;
  }
  get headComponent() {
    return this.looks;
  }
  get renderComponent() {
    return this.looks;
  }
  setTransParent() {}

  removeComponent(kind: number) {
    if (kind === ComponentConst.MOVE) this.move = newMove();
  }

  tryBreakCurAction() {
    return this.skill?.canBreak ?? true;
  }
}

function newMove() {
  return {
    movePathArr: [] as Place[],
    autoMapPath: [] as Waypoint[],
    get isArrive() {
      return !this.movePathArr.length && !this.autoMapPath.length;
    },
    clearPath() {
      this.movePathArr = [];
    },
    getPathCutter: vi.fn(),
    setMovePath(path: Place[]) {
      this.movePathArr = path.slice(1);
    },
  };
}

export function testEntityMgr(...entities: TestEntity[]) {
  const all = new Map(entities.map((entity) => [entity.key, entity as unknown as GameEntity]));
  return {
    get list() {
      return [...all.values()];
    },
    getEntity: (key: string) => all.get(key),
    hasEntity: (key: string) => all.has(key),
    getMainChar: () => [...all.values()].find(({ isMain }) => isMain),
    safeRemoveEntity: (key: string) => void all.delete(key),
  };
}
