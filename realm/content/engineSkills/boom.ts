import { random } from '../pictures/paint/noise';

const RATE = 22050;
const SECONDS = 0.6;
const HEADER = 44;

/** A dull blow as a WAV file: a tone that sinks, under a rumble that dies away. */
export function boom() {
  const count = Math.round(RATE * SECONDS);
  const file = Buffer.alloc(HEADER + count * 2);
  file.write('RIFF....WAVEfmt ....................data');
  const sizes = { 4: file.length - 8, 16: 16, 24: RATE, 28: RATE * 2, 40: count * 2 };
  for (const [offset, value] of Object.entries(sizes)) file.writeUInt32LE(value, +offset);
  // Uncompressed samples of one channel: 16 bits, so two bytes each.
  for (const [offset, value] of Object.entries({ 20: 1, 22: 1, 32: 2, 34: 16 }))
    file.writeUInt16LE(value, +offset);

  const next = random(3);
  for (let i = 0, phase = 0, rumble = 0; i < count; i++) {
    const time = i / RATE;
    phase += (2 * Math.PI * (48 + 130 * Math.exp(-time * 22))) / RATE;
    rumble += (next() * 2 - 1 - rumble) * (0.04 + 0.5 * Math.exp(-time * 30));
    const loudness = Math.min(time * 400, 1) * Math.exp(-time * 6) * (1 - time / SECONDS);
    file.writeInt16LE(
      Math.round(Math.tanh((Math.sin(phase) + rumble * 2) * loudness) * 26000),
      HEADER + i * 2,
    );
  }
  return Uint8Array.from(file);
}
