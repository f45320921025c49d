/*
 * Holds the small shapes that larger models are put together from: a ball, a cut stone, embers and
 * fire. They build around the current frame of the mesh, so the caller places them with mesh.at.
 * All but the ball draw from mesh.random(), so adding one to a model changes whatever is drawn
 * after it.
 */
import { Material, paint, rgb, unit, type Mesh, type Paint, type Point } from '../mesh/Mesh';
import { fractal3 } from '../noise';

/**
 * The ball rests on the origin and reaches up to twice its radius, unlike a boulder, which is
 * centred. The tiny least radius keeps the poles from shrinking to nothing.
 */
export function ball(mesh: Mesh, radius: number, coat: Paint) {
  const profile: [number, number][] = [0, 1, 2, 3, 4, 5].map((i) => {
    const a = (i / 5) * Math.PI - Math.PI / 2;
    return [Math.max(0.01, Math.cos(a) * radius), Math.sin(a) * radius + radius];
  });
  mesh.lathe(profile, 8, coat);
}

/** A stone cut by random planes: each direction ends at the first plane that it meets. */
export function boulder(mesh: Mesh, size: Point, coat: Paint, cuts = 22) {
  const planes = Array.from({ length: cuts }, () => {
    const n = unit([mesh.random() * 2 - 1, mesh.random() * 2 - 1, mesh.random() * 1.7 - 0.7]);
    return { n, h: 0.66 + mesh.random() * 0.36 };
  });
  const seed = mesh.random() * 90;
  // Stones wider than 40 get a finer grid, so their edges stay sharp.
  mesh.sheet(
    size[0] > 40 ? 90 : 44,
    size[0] > 40 ? 46 : 24,
    (u, v) => {
      const a = u * Math.PI * 2;
      const b = v * Math.PI;
      const d: Point = [Math.cos(a) * Math.sin(b), Math.sin(a) * Math.sin(b), Math.cos(b)];
      let r = 1.1;
      // A plane at distance h meets direction d at h / facing: with h 0.8 and facing 0.5 that is
      // 1.6, so the limit of 1.1 stands. Planes behind or nearly parallel are skipped, which also
      // avoids a division by zero.
      for (const { n, h } of planes) {
        const facing = n[0] * d[0] + n[1] * d[1] + n[2] * d[2];
        if (facing > 0.05) r = Math.min(r, h / facing);
      }
      r += fractal3(d[0] * 2.2 + seed, d[1] * 2.2, d[2] * 2.2, 3) * 0.07;
      return [d[0] * r * size[0], d[1] * r * size[1], d[2] * r * size[2]];
    },
    coat,
  );
}

export function coals(mesh: Mesh, radius: number) {
  for (let i = 0; i < 26; i++) {
    const angle = mesh.random() * 6.28;
    const r = Math.sqrt(mesh.random()) * radius;
    const hot = mesh.random() < 0.6;
    const coat: Paint = {
      material: hot ? Material.glow : Material.stone,
      color: rgb(hot ? 0xff7a22 : 0x2a2320),
      vary: 0.3,
    };
    mesh.at(
      { x: Math.cos(angle) * r, y: Math.sin(angle) * r, z: mesh.random() * 4, yaw: mesh.random() * 90 },
      () => mesh.box(9, 8, 7, coat),
    );
  }
}

/** Tongues of fire: tall and red behind, short and bright in front. */
export function flame(mesh: Mesh, radius: number, high: number) {
  const rows: [color: number, tall: number, back: number, count: number][] = [
    [0xd8481a, 1, 0.7, 6],
    [0xf0802a, 0.78, 0.1, 6],
    [0xffb84a, 0.5, -0.5, 5],
  ];
  for (const [color, tall, back, count] of rows) {
    for (let i = 0; i < count; i++) {
      const x = ((i + 0.5) / count - 0.5) * 1.7 * radius;
      // Tongues at the side are lower, so the fire comes to a peak in the middle.
      const up = high * tall * (1 - Math.abs(x / radius) * 0.55) * (0.8 + mesh.random() * 0.35);
      const wide = radius * (0.24 + mesh.random() * 0.12);
      const sway = (mesh.random() - 0.5) * radius * 0.7;
      const points: Point[] = [0, 0.2, 0.45, 0.7, 1].map((t) => [
        x * (1 - t * 0.5) + Math.sin(t * 4) * sway * t,
        back * radius,
        2 + up * t,
      ]);
      const radii = [wide * 0.6, wide, wide * 0.8, wide * 0.42, 0.3];
      mesh.tube(points, radii, 8, paint(Material.glow, color));
    }
  }
}
