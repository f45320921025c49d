/** Draws triangles into a depth buffer; greater depth is nearer. Optionally notes which triangle is seen. */
export function raster(
  x: Float32Array,
  y: Float32Array,
  z: Float32Array,
  triangles: Uint32Array,
  width: number,
  height: number,
  depth: Float32Array,
  seen?: Int32Array,
) {
  const count = triangles.length;
  for (let t = 0; t < count; t += 3) {
    let a = triangles[t];
    let b = triangles[t + 1];
    let c = triangles[t + 2];
    // Sort by y, so that the long edge runs from a to c.
    if (y[b] < y[a]) [a, b] = [b, a];
    if (y[c] < y[b]) [b, c] = [c, b];
    if (y[b] < y[a]) [a, b] = [b, a];
    const ya = y[a];
    const yb = y[b];
    const yc = y[c];
    const xa = x[a];
    const xb = x[b];
    const xc = x[c];
    const area = (xb - xa) * (yc - ya) - (xc - xa) * (yb - ya);
    if (area === 0) continue;
    const za = z[a];
    const dzb = z[b] - za;
    const dzc = z[c] - za;
    const zx = (dzb * (yc - ya) - dzc * (yb - ya)) / area;
    const zy = (dzc * (xb - xa) - dzb * (xc - xa)) / area;
    // A pixel belongs to the triangle when its centre does.
    const first = Math.max(0, Math.ceil(ya - 0.5));
    const last = Math.min(height - 1, Math.ceil(yc - 0.5) - 1);
    const slopeLong = (xc - xa) / (yc - ya);
    const slopeTop = (xb - xa) / (yb - ya);
    const slopeBottom = (xc - xb) / (yc - yb);
    for (let row = first; row <= last; row++) {
      const cy = row + 0.5;
      let from = xa + (cy - ya) * slopeLong;
      let to = cy < yb ? xa + (cy - ya) * slopeTop : xb + (cy - yb) * slopeBottom;
      if (from > to) [from, to] = [to, from];
      const start = Math.max(0, Math.ceil(from - 0.5));
      const end = Math.min(width - 1, Math.ceil(to - 0.5) - 1);
      let at = row * width + start;
      let d = za + (start + 0.5 - xa) * zx + (cy - ya) * zy;
      for (let column = start; column <= end; column++, at++, d += zx) {
        if (d > depth[at]) {
          depth[at] = d;
          if (seen) seen[at] = t / 3;
        }
      }
    }
  }
}
