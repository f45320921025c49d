/** Tile of smooth noise that every texture reads from; a power of two so that wrapping is a mask. */
const size = 256;
const mask = size - 1;

/** Deterministic random numbers: the same picture comes out of every build. */
export function random(seed: number) {
  let state = seed >>> 0 || 1;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let t = Math.imul(state ^ (state >>> 15), 1 | state);
    t = (t + Math.imul(t ^ (t >>> 7), 61 | t)) ^ t;
    return ((t ^ (t >>> 14)) >>> 0) / 4294967296;
  };
}

const lattice = (() => {
  const next = random(20240229);
  return Float32Array.from({ length: size * size }, () => next());
})();

/** Smooth noise in 0..1 that repeats every 256 units. */
export function noise(x: number, y: number): number {
  const fx = Math.floor(x);
  const fy = Math.floor(y);
  let u = x - fx;
  let v = y - fy;
  u = u * u * u * (u * (u * 6 - 15) + 10);
  v = v * v * v * (v * (v * 6 - 15) + 10);
  const x0 = fx & mask;
  const x1 = (fx + 1) & mask;
  const y0 = (fy & mask) * size;
  const y1 = ((fy + 1) & mask) * size;
  const top = lattice[y0 + x0] + (lattice[y0 + x1] - lattice[y0 + x0]) * u;
  const bottom = lattice[y1 + x0] + (lattice[y1 + x1] - lattice[y1 + x0]) * u;
  return top + (bottom - top) * v;
}

/** Several octaves of noise, in 0..1. */
export function fbm(x: number, y: number, octaves = 4): number {
  let sum = 0;
  let weight = 0.5;
  let total = 0;
  for (let i = 0; i < octaves; i++) {
    sum += noise(x, y) * weight;
    total += weight;
    weight *= 0.5;
    // The turn between octaves hides the lattice's rows and columns.
    const nx = x * 1.616 + y * 1.178 + 17.3;
    y = y * 1.616 - x * 1.178 + 5.1;
    x = nx;
  }
  return sum / total;
}

/** Noise folded into sharp crests, in 0..1: rock, creased paper. */
export function ridged(x: number, y: number, octaves = 4): number {
  let sum = 0;
  let weight = 0.5;
  let total = 0;
  for (let i = 0; i < octaves; i++) {
    const n = 1 - Math.abs(noise(x, y) * 2 - 1);
    sum += n * n * weight;
    total += weight;
    weight *= 0.5;
    const nx = x * 1.616 + y * 1.178 + 3.7;
    y = y * 1.616 - x * 1.178 + 11.9;
    x = nx;
  }
  return sum / total;
}
