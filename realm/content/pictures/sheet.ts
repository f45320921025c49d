// Shows what an atlas or a group of files looks like, for whoever draws or lays out with it:
//   npx tsx realm/content/pictures/sheet.ts Common /tmp/common.png [filter]
// Without a second argument it prints the names and sizes as a table.
import { writeFileSync } from 'node:fs';
import { createCanvas } from '@napi-rs/canvas';
import { planOrders } from './orders';
import { render } from './pack';
import { picturesFor } from './painter';
import { paintings } from './paintings';
import { clientWishes } from './requests';

const [name, out, filter = ''] = process.argv.slice(2);
const order = (await planOrders(clientWishes(), Object.keys(paintings))).find((one) => one.name === name);
if (!order) throw new Error(`There is no atlas or group "${name}"`);
const pictures = await picturesFor(order);
const list = Object.entries(pictures).filter(([file]) => file.includes(filter));

if (out) {
  const width = 1400;
  const places: { file: string; x: number; y: number }[] = [];
  let [x, y, row] = [8, 8, 0];
  for (const [file, picture] of list) {
    const w = Math.max(picture.w, 70);
    if (x + w > width) [x, y, row] = [8, y + row + 22, 0];
    places.push({ file, x, y });
    x += w + 12;
    row = Math.max(row, picture.h * (picture.states ?? 1));
  }
  const sheet = createCanvas(width, y + row + 24);
  const g = sheet.getContext('2d');
  g.fillStyle = '#5a4b40';
  g.fillRect(0, 0, sheet.width, sheet.height);
  g.font = '9px sans-serif';
  for (const place of places) {
    const canvas = render(pictures[place.file]);
    g.drawImage(canvas, place.x, place.y);
    g.fillStyle = '#e0d2b8';
    g.fillText(place.file.slice(place.file.lastIndexOf('/') + 1), place.x, place.y + canvas.height + 11);
  }
  writeFileSync(out, await sheet.encode('png'));
} else {
  console.log('| Skin | Size | States | Grid |\n|---|---|---|---|');
  for (const [file, { w, h, states = 1, grid }] of list)
    console.log(`| ${file} | ${w} x ${h} | ${states} | ${grid?.join(',') ?? ''} |`);
}
