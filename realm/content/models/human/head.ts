/*
 * Models a head from a table of skull sections and paints a face that fits it. `surface` gives the
 * bare skull at an angle and height, and `feature` pushes that point in or out to form the face.
 * The resulting function serves twice: as the geometry of the face shell, and in `paintFace` to
 * find which spot of a flat drawing belongs on each pixel. That drawing is made in centimetres of
 * a 25 cm head, so features in the shape and in the drawing have to stay at matching heights.
 */
import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import { MARGIN, type Paint } from '../core/Paint';
import type { Shell } from '../core/Shell';
import { bump, clamp, mix, radians, smooth, type Vec } from '../core/vec';
import type { Human } from './rig';

/**
 * `woman` and `age` affect both the shape and the drawing, `broad` only the shape and `fierce`
 * only the drawing. Everything but `skin` may be left out.
 */
export interface FaceLook {
  skin: string;
  woman?: boolean;
  /** 0 for a young face, 1 for a very old one. */
  age?: number;
  eyes?: string;
  brows?: string;
  lips?: string;
  /**
   * Called after the lips are drawn, with 1 as the size and the same centimetre units as `marks`.
   * `marks` follows on the same context, so it paints over the beard and inherits any state left
   * behind.
   */
  beard?: (context: SKRSContext2D, size: number) => void;
  /** Extra painting, in centimetres from the middle of the chin, z upwards. */
  marks?: (context: SKRSContext2D) => void;
  /**
   * Each unit tilts the eyes by 0.16 radians and lowers the inner ends of the brows by 0.75 cm.
   */
  fierce?: number;
  /** Broad and heavy, or narrow when negative. */
  broad?: number;
}

/** Half-width, depth in front and behind from the crown (1) to the chin (0). */
const skull = [
  [1, 0.01, 0.01, 0.01],
  [0.965, 3.6, 4.2, 4.8],
  [0.9, 6.3, 7, 8.2],
  [0.8, 7.9, 8.8, 10],
  [0.68, 8.5, 9.6, 10.6],
  [0.57, 8.5, 9.8, 10.5],
  [0.48, 8.2, 9.4, 10],
  [0.38, 7.9, 9.4, 8.9],
  [0.28, 7.5, 9.3, 7.4],
  [0.18, 6.8, 9, 6.2],
  [0.09, 5.7, 8.5, 5.4],
  [0.02, 4.2, 7.6, 5],
  [-0.04, 3.6, 5, 4.8],
] as const;

type Section = (typeof skull)[number];

/** A smooth line through the sections, which lie at different distances. */
function curve(a: Section, b: Section, c: Section, d: Section, k: 1 | 2 | 3, t: number) {
  // Positive, because the sections are ordered from the crown down.
  const span = b[0] - c[0];
  const middle = c[k] - b[k];
  // Each slope is the mean of the two neighbouring ones, stretched to this span, so adjoining
  // pieces meet without a kink. At the ends of the table a neighbour is the section itself; `|| 1`
  // then makes its slope 0 instead of 0 / 0.
  const m0 = (((b[k] - a[k]) / (a[0] - b[0] || 1)) * span + middle) / 2;
  const m1 = (middle + ((d[k] - c[k]) / (c[0] - d[0] || 1)) * span) / 2;
  const [t2, t3] = [t * t, t * t * t];
  // Cubic Hermite blend: t = 0 gives exactly b[k] and t = 1 exactly c[k].
  return (2 * t3 - 3 * t2 + 1) * b[k] + (t3 - 2 * t2 + t) * m0 + (3 * t2 - 2 * t3) * c[k] + (t3 - t2) * m1;
}

/** A head whose parts fit each other: skin, hair and hats all start from its shape. */
export class Head {
  /** Height of the chin and of the whole head. */
  readonly chin: number;
  readonly size: number;

  constructor(
    readonly human: Human,
    readonly look: FaceLook,
  ) {
    // The skull table is written for 25 cm, hence the divisions by 25 elsewhere. The chin is
    // measured down from the top and needs the size first.
    this.size = 25 * human.build.head;
    this.chin = human.z.top - this.size;
  }

  /** The bare head at an angle from the front and a height from chin (0) to crown (1). */
  surface(angle: number, height: number, grow = 0): Vec {
    // Limits the outline to the table's range. The returned z still uses the unlimited height, so
    // points beyond the ends keep the last outline and only move up or down.
    const h = clamp(height, -0.04, 1);
    let i = 0;
    // Finds the section above `h`: 0.6 stops at i = 4, between 0.68 and 0.57, and t becomes about
    // 0.73. The bound keeps i + 1 inside the table.
    while (i < skull.length - 2 && h < skull[i + 1]![0]) i++;
    const [a, b] = [skull[i]!, skull[i + 1]!];
    const [before, after] = [skull[Math.max(i - 1, 0)]!, skull[Math.min(i + 2, skull.length - 1)]!];
    const t = (a[0] - h) / (a[0] - b[0]);
    const scale = this.size / 25;
    const { woman, broad = 0 } = this.look;
    const jaw = smooth(0.4, 0.05, h);
    // A woman's head has 0.965 of the width above h = 0.4 and narrows to 0.795 at the jaw. `broad`
    // = 1 adds 5 % above and 19 % at the jaw.
    const wide = (woman ? 0.965 - 0.17 * jaw : 1) * (1 + broad * (0.05 + 0.14 * jaw));
    const [s, c] = [Math.sin(radians(angle)), Math.cos(radians(angle))];
    // Picks the front or the back depth. At the sides the cosine is 0, so switching columns there
    // makes no step.
    const k = c > 0 ? 2 : 3;
    // Circles at the crown, where a curve between sections would make a cone.
    const round = Math.sqrt(1 - (1 - t) ** 2);
    // In the topmost section the radius runs from 0 at the crown to the next section's own value,
    // where the curve takes over.
    const side = i ? curve(before, a, b, after, 1, t) : b[1] * round;
    const depth = i ? curve(before, a, b, after, k, t) : b[k] * round;
    // `grow` is in plain centimetres, not scaled with the head, and acts only sideways and in
    // depth. Layers that need height over the crown must add it themselves, as `scalp` does.
    return [
      (side * scale + grow) * wide * s,
      0.5 - (depth * scale + grow) * c,
      this.chin + height * this.size,
    ];
  }

  /** The face with nose, eye sockets, lips and chin. */
  private feature(p: Vec, angle: number, h: number): Vec {
    if (Math.abs(angle) > 80) return p;
    const k = this.size / 25;
    // Measured in centimetres of a 25 cm head, without sign, so one set of numbers serves both
    // halves and all head sizes.
    const x = Math.abs(p[0]) / k;
    const { woman, age = 0, broad = 0 } = this.look;
    // The nose's profile: nothing from h = 0.56 upwards, full between 0.37 and 0.355, and gone
    // again at 0.315, which gives a long bridge and a short underside.
    const ridge = smooth(0.56, 0.37, h) * smooth(0.315, 0.355, h);
    const noseWidth = mix(0.95, 1.75, smooth(0.5, 0.36, h)) * (1 + broad * 0.3);
    let out = (woman ? 1.55 : 2.4) * ridge * bump(x, noseWidth);
    // Eye sockets. h = 0.475 is 11.9 cm above the chin, close to `eyeZ` in `drawFace`; likewise
    // the lips at 0.215 match the 5.4 cm drawn there. Moving one requires moving the other.
    out -= 0.85 * bump(x - 3.4, 1.7) * bump(h - 0.475, 0.055);
    out += (woman ? 0.2 : 0.55) * bump(x - 3, 3) * bump(h - 0.575, 0.035);
    out += 0.35 * bump(x - 5, 2) * bump(h - 0.37, 0.07) * (1 + age);
    out += (woman ? 0.5 : 0.65) * bump(x, 2.1) * bump(h - 0.215, 0.03);
    out -= 0.35 * bump(x, 2.2) * bump(h - 0.15, 0.025);
    out += 0.6 * bump(x, 2.4) * bump(h - 0.07, 0.05);
    out -= 0.5 * age * bump(x - 5, 1.6) * bump(h - 0.25, 0.07);
    // Forwards is negative y, so a positive `out` comes out of the face.
    return [p[0], p[1] - out * k, p[2]];
  }

  /** Face, ears and neck. */
  shells(): Shell[] {
    // Closer together around the front, where the nose and mouth need more points than the cheeks.
    const angles = [-104, -80, -58, -40, -27, -17, -8, 0, 8, 17, 27, 40, 58, 80, 104];
    const heights = [
      0.86, 0.72, 0.62, 0.565, 0.51, 0.465, 0.425, 0.38, 0.35, 0.315, 0.265, 0.215, 0.165, 0.09, 0.02, -0.04,
    ];
    const span = heights[0]! - heights.at(-1)!;
    const at = (u: number, v: number) => {
      const angle = mix(-104, 104, u);
      // v runs from 0.86 at the top to -0.04 under the chin; `vs` below is the inverse, turning
      // the listed heights into v.
      const h = heights[0]! - v * span;
      return this.feature(this.surface(angle, h), angle, h);
    };
    const face: Shell = {
      at,
      us: angles.map((angle) => (angle + 104) / 208),
      vs: heights.map((h) => (heights[0]! - h) / span),
      bones: ['head'],
      detail: 1.9,
      lit: 0.55,
      // Gets the same `at` as the geometry, otherwise the drawing would slide off the features.
      paint: (paint) => this.paintFace(paint, at),
    };
    const k = this.size / 25;
    const ear: Shell = {
      at: (u, v) => {
        const a = (u - 0.5) * 2 * Math.PI;
        // The sine is 0 at both ends, which closes the ear at top and bottom.
        const r = Math.sin(v * Math.PI) * (1 + 0.15 * Math.sin(v * 3));
        return [
          (8 + 0.9 * Math.cos(a) * r) * k,
          1.2 + Math.sin(a) * 1.9 * r * k,
          this.chin + (0.56 - v * 0.24) * this.size,
        ];
      },
      us: [0, 0.25, 0.5, 0.75, 1],
      vs: [0, 0.25, 0.6, 1],
      bones: ['head'],
      mirror: true,
      paint: (paint) => {
        paint.base(this.look.skin, { gloss: 0.15 });
        paint.fill((c) => c.ellipse(paint.w / 2, paint.h * 0.45, 1, 1.6, 0, 0, 7), '#a5664d', {
          raise: -0.2,
        });
      },
    };
    return [face, ear, this.neck()];
  }

  private neck(): Shell {
    const { human } = this;
    // Reaches 5 above the chin and 5 below the neck's height, so the ends overlap head and chest.
    const [top, low] = [this.chin + 5, human.z.neck - 5];
    const r = (this.look.woman ? 3.8 : 5.5) * human.s * (1 + 0.25 * (this.look.broad ?? 0));
    return {
      at: (u, v) => {
        const a = radians(mix(-180, 180, u));
        // Straight down to v = 0.62, then spreads to 1.9 times the radius at the bottom.
        const spread = r * (1 + 0.9 * smooth(0.62, 1, v) ** 2);
        return [Math.sin(a) * spread, 1.5 - Math.cos(a) * spread * 0.95, mix(top, low, v)];
      },
      us: Array.from({ length: 9 }, (_, i) => i / 8),
      vs: [0, 0.4, 0.7, 1],
      bones: ['neck', 'head', 'chest'],
      lit: 0.4,
      paint: (paint) => paint.base(this.look.skin, { gloss: 0.12 }),
    };
  }

  /** Paints the face as seen from in front and lays it over the shape, so that it fits the features. */
  private paintFace(paint: Paint, at: (u: number, v: number) => Vec) {
    // A face that is a little too bright still reads when it is ten pixels high.
    paint.tints.push(() => (this.look.woman ? 1.16 : 1.08));
    paint.base(this.look.skin, { gloss: 0.22 });
    const perCm = 26;
    const [wide, high] = [24, 30];
    const canvas = createCanvas(wide * perCm, high * perCm);
    const context = canvas.getContext('2d');
    context.scale(perCm, perCm);
    // Puts the origin on the chin's middle, 2 cm above the lower edge, which leaves 28 cm for the
    // face upwards.
    context.translate(wide / 2, high - 2);
    // One unit is a centimetre of a grown man's face; z grows upwards.
    context.scale(1, -1);
    drawFace(context, this.look);
    const drawing = context.getImageData(0, 0, canvas.width, canvas.height).data;
    const layer = createCanvas(paint.pixelWidth + 2 * MARGIN, paint.pixelHeight + 2 * MARGIN);
    const target = layer.getContext('2d');
    const image = target.createImageData(layer.width, layer.height);
    const k = this.size / 25;
    for (let y = 0; y < layer.height; y++) {
      for (let x = 0; x < layer.width; x++) {
        // Takes the centre of each pixel. Pixels in the margin are clamped to the border, so they
        // continue its colours.
        const p = at(
          clamp((x - MARGIN + 0.5) / paint.pixelWidth),
          clamp((y - MARGIN + 0.5) / paint.pixelHeight),
        );
        // Repeats the drawing's transform by hand, head size removed: the chin's middle lands on
        // pixel 312, 728. The two must change together.
        const px = Math.round((p[0] / k + wide / 2) * perCm);
        const py = Math.round((high - 2 - (p[2] - this.chin) / k) * perCm);
        // Skipped pixels stay transparent in the fresh image, and the skin colour below shows.
        if (px < 0 || py < 0 || px >= canvas.width || py >= canvas.height) continue;
        const from = (py * canvas.width + px) * 4;
        const to = (y * layer.width + x) * 4;
        // Fades the drawing out between 8.6 and 11 cm from the middle. Points further back than y
        // = -2 count 9 cm more, so the sides of the head, where a front view would smear, get only
        // plain skin.
        const fade = smooth(11, 8.6, Math.abs(p[0] / k) + (p[1] > -2 ? 9 : 0));
        for (let c = 0; c < 3; c++) image.data[to + c] = drawing[from + c]!;
        image.data[to + 3] = drawing[from + 3]! * fade;
      }
    }
    target.putImageData(image, 0, 0);
    paint.color.save();
    // The layer is already in pixels with its margin included, so it must be drawn without the
    // sheet's own scaling.
    paint.color.resetTransform();
    paint.color.drawImage(layer, 0, 0);
    paint.color.restore();
  }
}

/**
 * Draws from the back to the front: soft shading, nostrils, eyes and brows, lines of age, lips,
 * then the caller's beard and marks. Coordinates are centimetres with z upwards from the chin.
 */
function drawFace(c: SKRSContext2D, look: FaceLook) {
  const { woman, age = 0, fierce = 0 } = look;
  const eyes = look.eyes ?? '#3a2115';
  const brows = look.brows ?? '#241a18';
  // A blurred ellipse, made from a unit circle stretched to rx and rz. The colour must be a
  // six-digit hex value, since `00` is appended to make its transparent rim.
  const soft = (x: number, z: number, rx: number, rz: number, color: string, alpha: number) => {
    c.save();
    c.translate(x, z);
    c.scale(rx, rz);
    const gradient = c.createRadialGradient(0, 0, 0, 0, 0, 1);
    gradient.addColorStop(0, color);
    gradient.addColorStop(1, `${color}00`);
    c.globalAlpha = alpha;
    c.fillStyle = gradient;
    c.fillRect(-1, -1, 2, 2);
    c.restore();
  };
  // Runs the drawing twice, mirrored for side -1, so callbacks use positive x as away from the
  // nose.
  const both = (draw: (side: number) => void) => {
    for (const side of [-1, 1]) {
      c.save();
      c.scale(side, 1);
      draw(side);
      c.restore();
    }
  };

  const eyeZ = 11.7;
  both(() => {
    soft(3.4, eyeZ + 0.7, 3, 1.9, woman ? '#d8806a' : '#8a4a35', woman ? 0.3 : 0.4);
    soft(5.2, 8.6, 2.9, 1.9, '#e0705a', woman ? 0.5 : 0.2);
    soft(1.9, 9.6, 1.1, 2.4, '#8d4b35', woman ? 0.16 : 0.36);
  });
  soft(0, 10, 0.55, 2.4, '#fff0dc', 0.4);
  soft(0, 9, 1, 0.8, '#fff2e2', 0.5);
  soft(0, 7.9, woman ? 1.5 : 2, 0.5, '#6e3426', woman ? 0.35 : 0.55);
  both(() => {
    c.fillStyle = '#5a2a20';
    c.beginPath();
    c.ellipse(0.7, 8.15, woman ? 0.3 : 0.42, woman ? 0.13 : 0.2, 0.3, 0, 7);
    c.fill();
  });

  const [ew, eh] = woman ? [2.3, 1.75] : [1.9, 0.95];
  both((side) => {
    c.save();
    c.translate(3.45, eyeZ);
    // z points upwards here, so a positive angle lifts the outer corner of the eye.
    c.rotate(0.05 + fierce * 0.16);
    const lid = () => {
      c.beginPath();
      c.moveTo(-ew, -0.15);
      c.bezierCurveTo(-ew * 0.5, eh * 1.15, ew * 0.55, eh * 1.25, ew * 1.05, eh * 0.25);
      c.bezierCurveTo(ew * 0.5, -eh * 0.75, -ew * 0.5, -eh * 0.7, -ew, -0.15);
    };
    lid();
    c.fillStyle = '#f6f0ea';
    c.fill();
    c.save();
    // Reuses the outline from `lid()`, which filling doesn't clear. Iris, pupil, shadow and glint
    // are held inside the eye until the matching restore; the lashes come after it because they
    // reach past the lid.
    c.clip();
    c.fillStyle = eyes;
    c.beginPath();
    c.arc(0.05, woman ? 0.2 : 0.12, woman ? 1.36 : 0.9, 0, 7);
    c.fill();
    c.fillStyle = '#0d0808';
    c.beginPath();
    c.arc(0.05, 0.2, 0.5, 0, 7);
    c.fill();
    c.fillStyle = 'rgba(40,20,20,.45)';
    c.fillRect(-3, eh * 0.42, 6, 2);
    c.fillStyle = '#ffffff';
    c.beginPath();
    // Multiplying by `side` cancels the mirroring, so the glint sits on the same side in both
    // eyes, as from one light.
    c.arc(0.36 * side, 0.42, 0.27, 0, 7);
    c.fill();
    c.restore();
    // Lashes: thick above, with a wing.
    c.strokeStyle = '#1a0f0f';
    c.lineCap = 'round';
    c.lineWidth = woman ? 0.36 : 0.34;
    c.beginPath();
    c.moveTo(-ew, -0.1);
    c.bezierCurveTo(-ew * 0.5, eh * 1.2, ew * 0.55, eh * 1.3, ew * 1.1, eh * 0.3);
    if (woman) c.lineTo(ew * 1.35, eh * 0.62);
    c.stroke();
    c.lineWidth = 0.14;
    c.strokeStyle = 'rgba(60,25,20,.7)';
    c.beginPath();
    c.moveTo(-ew * 0.7, -0.42);
    c.quadraticCurveTo(0.3, -eh * 0.95, ew, eh * 0.2);
    c.stroke();
    // Ends the eye's shift and tilt; the brows are placed from the middle of the face.
    c.restore();
    c.fillStyle = brows;
    c.beginPath();
    const drop = fierce * 0.75;
    if (woman) {
      c.moveTo(1.5, 14.5 - drop);
      c.quadraticCurveTo(3.9, 15.75, 6, 14.2);
      c.quadraticCurveTo(3.8, 15.1, 1.5, 14 - drop);
    } else {
      c.moveTo(1.2, 13.1 - drop);
      c.quadraticCurveTo(3.6, 14.9 + fierce * 0.4, 6.5, 14.2 + fierce * 0.5);
      c.quadraticCurveTo(3.8, 13.9, 1.3, 12.35 - drop);
    }
    c.fill();
    if (age) {
      c.strokeStyle = 'rgba(110,60,40,.5)';
      c.lineWidth = 0.16;
      for (const [x, z, l] of [
        [3.4, 10, 2],
        [3.5, 9.5, 1.7],
      ] as const) {
        // Age is used as opacity, so the lines grow stronger gradually.
        c.globalAlpha = age;
        c.beginPath();
        c.moveTo(x - l, z + 0.3);
        c.quadraticCurveTo(x, z - 0.5, x + l, z + 0.3);
        c.stroke();
      }
      c.beginPath();
      c.moveTo(2, 8.4);
      c.quadraticCurveTo(3.8, 7, 3.6, 5);
      c.stroke();
      c.beginPath();
      c.moveTo(0.2, 16);
      c.quadraticCurveTo(3, 16.5, 5, 15.9);
      c.moveTo(0.2, 17.3);
      c.quadraticCurveTo(3, 17.7, 4.6, 17.2);
      c.stroke();
      c.globalAlpha = 1;
    }
  });

  const lips = look.lips ?? (woman ? '#c2303a' : '#a8594a');
  const lw = woman ? 1.5 : 2.2;
  c.fillStyle = lips;
  c.beginPath();
  c.moveTo(-lw, 5.4);
  c.quadraticCurveTo(-0.9, 6.15, 0, 5.85);
  c.quadraticCurveTo(0.9, 6.15, lw, 5.4);
  c.quadraticCurveTo(0, woman ? 4.1 : 4.5, -lw, 5.4);
  c.fill();
  soft(0, 4.95, 1, 0.35, '#ffffff', woman ? 0.5 : 0.2);
  c.strokeStyle = 'rgba(70,15,15,.85)';
  c.lineWidth = 0.17;
  c.beginPath();
  // Raises the corners and lowers the middle of the mouth line: 0.3 puts them at 5.72 and the
  // control point at 4.75.
  const smile = woman ? 0.3 : 0.05;
  c.moveTo(-lw - 0.15, 5.42 + smile);
  c.quadraticCurveTo(0, 5.05 - smile, lw + 0.15, 5.42 + smile);
  c.stroke();
  soft(0, 3.7, 1.7, 0.6, '#8a4a35', woman ? 0.2 : 0.4);
  look.beard?.(c, 1);
  look.marks?.(c);
}
