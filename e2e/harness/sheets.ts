/*
 * Lays picture files out in a captioned grid and writes each full or last grid as a PNG, one sheet
 * after another.
 */
import { writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';

const [COLUMNS, ROWS] = [3, 4];
const [WIDTH, HEIGHT, CAPTION] = [640, 360, 24];

/** Puts pictures side by side, twelve to a sheet: `<start>-1.png` and so on. Answers the sheets' files. */
export async function writeSheets(pictures: readonly string[], start: string): Promise<string[]> {
  const sheets: string[] = [];
  for (let first = 0; first < pictures.length; first += COLUMNS * ROWS) {
    const files = pictures.slice(first, first + COLUMNS * ROWS);
    // The last sheet is only as tall as its rows: 5 files take 2 rows, 768 pixels.
    const canvas = createCanvas(COLUMNS * WIDTH, Math.ceil(files.length / COLUMNS) * (HEIGHT + CAPTION));
    const pen = canvas.getContext('2d');
    // Filled before the style turns white, so the ground has the canvas's default black.
    pen.fillRect(0, 0, canvas.width, canvas.height);
    Object.assign(pen, { fillStyle: '#fff', font: '17px sans-serif', imageSmoothingQuality: 'high' });
    for (const [index, file] of files.entries()) {
      const [x, y] = [(index % COLUMNS) * WIDTH, Math.floor(index / COLUMNS) * (HEIGHT + CAPTION)];
      pen.fillText(basename(file, '.png'), x + 6, y + CAPTION - 6);
      const picture = await loadImage(file);
      // The smaller ratio keeps the whole picture inside its cell: 1280 by 720 shrinks to 638
      // wide, a pixel free on either side.
      const zoom = Math.min((WIDTH - 2) / picture.width, HEIGHT / picture.height);
      pen.drawImage(picture, x + 1, y + CAPTION, picture.width * zoom, picture.height * zoom);
    }
    sheets.push(`${start}-${sheets.length + 1}.png`);
    writeFileSync(sheets.at(-1)!, await canvas.encode('png'));
  }
  return sheets;
}
