import { ObjMesh, type ObjData } from '../../res/ObjData';

/** A shape that stands for a mesh where things bump into it. */
export interface CollisionVo {
  x: number;
  y: number;
  z: number;
  scaleX: number;
  scaleY: number;
  scaleZ: number;
  rotationX: number;
  rotationY: number;
  rotationZ: number;
  type: number;
  data: unknown;
}

const threeDecimals = (value: number) => Math.floor(value * 1000) / 1000;

export function readCollision(json: string): CollisionVo {
  const { x, y, z, type, data, ...shape } = JSON.parse(json);
  return {
    x,
    y,
    z,
    scaleX: threeDecimals(shape.scale_x),
    scaleY: threeDecimals(shape.scale_y),
    scaleZ: threeDecimals(shape.scale_z),
    rotationX: threeDecimals(shape.rotationX),
    rotationY: threeDecimals(shape.rotationY),
    rotationZ: threeDecimals(shape.rotationZ),
    type,
    data,
  };
}

/** The shapes that a mesh brought in its file. */
export function collision(mesh: ObjData) {
  return mesh instanceof ObjMesh ? mesh.file.collisions.map(readCollision) : [];
}
