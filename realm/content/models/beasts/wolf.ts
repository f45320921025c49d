/*
 * Builds a wolf on a four-legged rig: proportions first, then hide shells laid over that skeleton,
 * then clips asked of the same rig. Trunk, ruff and head share one coat painter, which puts dark
 * along the top and pale below, while legs, ears, jaw and tail get plainer fur. The head's pieces
 * are placed from the skull bone and the tail's from its own bones, whereas the trunk is set in
 * fixed numbers.
 */
import type { Figure } from '../core/Figure';
import type { Paint } from '../core/Paint';
import { fur, shadeOf } from '../core/patterns';
import type { Vec } from '../core/vec';
import { barrel, leg, tube } from './hide';
import { Quadruped } from './Quadruped';

/** A frost wolf: grey-white coat, dark saddle, pale burning eyes. */
export function wolf(): Figure {
  // The trunk's rings further down sit at fixed heights of 66 to 68 and don't follow these values,
  // so a changed withers, croup or length needs new rings as well.
  const beast = new Quadruped({
    withers: 71,
    croup: 68,
    length: 74,
    width: 13,
    neck: [0, -25, 9],
    muzzle: [0, -26, -6],
    tail: 52,
    tailDown: 0.62,
    cannon: 15,
  });
  const { skeleton } = beast;
  // Six-digit hex is required here too, because pelt appends alpha digits to dark and pale.
  const [coat, dark, pale] = ['#8b95a5', '#232a36', '#f4f6f8'];
  const skull = skeleton.head('head');
  // Only y and z are measured from the skull bone; x is taken as it is, counted from the midline.
  // Negative y is towards the nose, so at(0, -26, -4.6) lies 26 ahead of the bone and 4.6 below
  // it.
  const at = (x: number, y: number, z: number): Vec => [x, skull[1] + y, skull[2] + z];
  const pelt = (p: Paint) => {
    // The fur has to come first, because the gradient is a wash over it and would otherwise be
    // buried.
    fur(p, coat, { length: 4 });
    // Dark along the spine, pale below.
    const stripe = p.color.createLinearGradient(0, 0, p.w, 0);
    // Across the sheet the edges are the underside and the middle is the spine. On a sheet 50 wide
    // the dark band lies between 19 and 31 and is strongest at 25.
    stripe.addColorStop(0, `${pale}ee`);
    stripe.addColorStop(0.3, `${pale}00`);
    // Between 0.3 and 0.38 the hue changes from pale to dark while the alpha is 0, so the bare
    // coat shows there and the two don't blend into a muddy grey.
    stripe.addColorStop(0.38, `${dark}00`);
    stripe.addColorStop(0.5, `${dark}dd`);
    stripe.addColorStop(0.62, `${dark}00`);
    stripe.addColorStop(0.7, `${pale}00`);
    stripe.addColorStop(1, `${pale}ee`);
    p.color.fillStyle = stripe;
    p.color.globalAlpha = 0.95;
    p.color.fillRect(-2, -2, p.w + 4, p.h + 4);
    // Must go back to 1, since the head paints its eyes and brows on the same sheet afterwards and
    // they would come out fainter.
    p.color.globalAlpha = 1;
  };
  // d is added to the last two numbers only: ruff(6, 20) gives 20, 28 and 26, so the collar gets
  // deeper without getting broader.
  const ruff = (d: number, r: number): [number, number, number] => [r, r * 1.1 + d, r + d];
  // Pieces on the midline are given whole, while the upper fang and the ears are given for one
  // side and mirrored. Where front is [0, 0, 1] the middle of the sheet faces up, which brings the
  // pelt's dark stripe onto the top of the neck and head.
  const shells = [
    barrel(
      [
        [-56, 67, 6, 6, 7],
        [-48, 68, 17, 18, 22],
        [-34, 68, 21, 20, 28],
        [-14, 67, 19.5, 17, 25],
        [8, 66, 17, 14.5, 19],
        [28, 67, 17, 15, 17],
        [42, 66, 14.5, 13.5, 15],
        [52, 66, 4, 5, 6],
      ],
      pelt,
      12,
    ),
    // A thick ruff, from which the head hardly rises.
    tube(
      [at(0, 36, -15), at(0, 22, -10), at(0, 8, -3.5), at(0, -2, 0.5)],
      [ruff(3, 16), ruff(6, 20), ruff(5, 19), ruff(1, 11.5)],
      ['neck', 'neck2', 'chest', 'head'],
      pelt,
      { cols: 10, front: [0, 0, 1] },
    ),
    tube(
      [at(0, 4, 2), at(0, -3, 2.6), at(0, -11, 1.2), at(0, -18, -1.6), at(0, -26, -4.6), at(0, -29, -5.4)],
      [
        [8.6, 8, 6.6],
        [12.4, 9, 7],
        [10.4, 7.8, 5.6],
        [6.6, 5.6, 4],
        [5, 4.2, 3],
        [1.4, 1.4, 1.2],
      ],
      ['head'],
      (p) => {
        // The pelt covers the whole sheet, so it has to be down before the face is painted.
        pelt(p);
        const { middle: m } = p;
        // Eyes, brows and a black nose; the piece runs from the nape to the nose.
        for (const side of [-1, 1]) {
          const [x, y] = [m + side * 6.4, p.h * 0.4];
          // Rim, iris and slit pupil narrow from 2.7 to 1.7 to 0.45, each laid on the one before,
          // so their order matters.
          p.fill((c) => c.ellipse(x, y, 2.7, 2.1, side * 0.5, 0, 7), '#14171c', { raise: -0.35 });
          p.fill((c) => c.ellipse(x, y, 1.7, 1.25, side * 0.5, 0, 7), '#ffd44a', { glow: 1 });
          p.fill((c) => c.ellipse(x, y, 0.45, 1.2, 0, 0, 7), '#1a0d04', { glow: 0.5 });
          p.line(
            (c) => {
              // The inner end sits 2.6 further towards the nose and the outer end 2.2 further
              // back, which slants the brows into a scowl. Multiplying by side mirrors the slant.
              c.moveTo(x - side * 2.6, y + 2.6);
              c.lineTo(x + side * 3, y - 2.2);
            },
            1.1,
            dark,
            { raise: 0.5 },
          );
          p.fill((c) => c.ellipse(m + side * 9.5, p.h * 0.62, 2.6, 8, side * -0.2, 0, 7), pale);
        }
        p.band(p.h - 4.4, 8, '#171a1f', { gloss: 0.9, raise: 0.4 });
      },
      { cols: 10, front: [0, 0, 1], detail: 1.7 },
    ),
    // Lower jaw with fangs.
    tube(
      [at(0, -6, -4), at(0, -14, -6.2), at(0, -24, -8.4), at(0, -26, -8.6)],
      [
        [4.6, 2, 2.4],
        [3.6, 1.6, 2],
        [2.2, 1.2, 1.4],
        [0.6, 0.5, 0.5],
      ],
      ['jaw'],
      (p) => {
        fur(p, pale, { length: 2 });
        // The sheet's middle faces the upper jaw, so this red stripe, 6 wide, is the inside of the
        // mouth.
        p.fill((c) => c.rect(p.middle - 3, 2, 6, p.h), '#8b2c34', { gloss: 0.7 });
        for (const side of [-1, 1])
          p.fill((c) => c.arc(p.middle + side * 2.6, p.h - 4, 1, 0, 7), '#fff6e2', {
            gloss: 0.8,
            raise: 0.5,
          });
      },
      { cols: 6, front: [0, 0, 1] },
    ),
    ...[at(2.4, -24, -6.4)].map((from) =>
      tube(
        [from, [from[0], from[1] - 0.4, from[2] - 3.6]],
        [0.9, 0.1],
        ['head'],
        (p) => p.base('#fff6e2', { gloss: 0.8 }),
        { cols: 4, mirror: true },
      ),
    ),
    tube(
      [at(6.6, 2, 6), at(8.6, 1.6, 14), at(9.6, 2.6, 23)],
      [
        [5.4, 2.2],
        [4, 1.6],
        [0.2, 0.2],
      ],
      ['head'],
      (p) => {
        fur(p, dark);
        // With front [0, -1, 0] the middle of the sheet looks forward, so the bare inner skin goes
        // there. It spans 0.1 to 0.9 of the length, leaving dark fur at the root and the tip.
        p.fill((c) => c.ellipse(p.middle, p.h * 0.5, 2.4, p.h * 0.4, 0, 0, 7), '#a98d8a', { raise: -0.4 });
      },
      { cols: 5, mirror: true, front: [0, -1, 0] },
    ),
    leg(
      beast,
      'Fore',
      [
        [8.6, 12, 11],
        [8, 10, 9.6],
        [6.2, 7, 6.8],
        [5, 5.4, 5.6],
        [4.6, 4.8, 5],
        [6.4, 8, 4.8],
        [6.6, 10.5, 4.6],
      ],
      (p) => {
        fur(p, coat, { to: pale, length: 3 });
        // Three cuts, each 0.6 wide, over the last 4 units part the paw into four toes.
        for (const x of [-1.6, 0, 1.6])
          p.fill((c) => c.rect(p.middle + x - 0.3, p.h - 4, 0.6, 4), dark, { raise: -0.4 });
      },
    ),
    leg(
      beast,
      'Hind',
      [
        [8.6, 14, 11],
        [8.6, 13, 11],
        [6.4, 8.4, 7.4],
        [4.8, 5.2, 5.8],
        [4.2, 4.2, 4.8],
        [6, 7.4, 4.6],
        [6.2, 10, 4.4],
      ],
      (p) => {
        fur(p, coat, { to: pale, length: 3 });
        // The same toes as on the forelegs; the two painters are separate, so a change to one has
        // to be repeated in the other.
        for (const x of [-1.6, 0, 1.6])
          p.fill((c) => c.rect(p.middle + x - 0.3, p.h - 4, 0.6, 4), dark, { raise: -0.4 });
      },
    ),
    tube(
      ['tail1', 'tail2', 'tail3']
        .map((name) => skeleton.head(name))
        .concat([skeleton.bones[skeleton.indexOf('tail3')]!.tail]),
      [5, 9.5, 9.5, 0.6],
      ['hips', 'tail1', 'tail2', 'tail3'],
      (p) => fur(p, shadeOf(coat, -0.2), { to: pale, length: 5 }),
      { cols: 7, front: [0, 0, 1] },
    ),
  ];
  // walk sets its four beats an even quarter apart, while run bunches them in pairs, 0 with 0.1
  // and 0.46 with 0.58, as in a gallop. speed and seconds belong together: 110 for 1 second makes
  // 110 a cycle, 320 for half a second makes 160. The result of die is spread last, so a clip of
  // the same name in it would replace one above.
  return {
    skeleton,
    shells,
    clips: {
      stand: beast.stand(() => ({ neck: [6, 0, 0], head: [-8, 0, 0] })),
      walk: beast.gait({
        seconds: 1,
        speed: 110,
        contact: 0.62,
        lift: 9,
        beats: [0, 0.5, 0.25, 0.75],
        bounce: 1,
        rock: 1.5,
        neck: 16,
      }),
      run: beast.gait({
        seconds: 0.5,
        speed: 320,
        contact: 0.3,
        lift: 16,
        beats: [0, 0.1, 0.46, 0.58],
        bounce: 6,
        rock: 7,
        flex: 11,
        crouch: 6,
        neck: 12,
      }),
      injured: beast.act(0.4, [
        [
          0.3,
          { body: [0, 7, -6], lean: [-6, 6, 8], neck: [-16, 0, 22], head: [-10, 0, 10], jaw: [24, 0, 0] },
        ],
      ]),
      // Crouches, leaps and snaps.
      attack_01: beast.act(0.8, [
        [0.28, { body: [0, 14, -20], lean: [4, 0, 0], neck: [10, 0, 0], head: [-14, 0, 0], jaw: [10, 0, 0] }],
        [
          0.46,
          {
            body: [0, -34, 6],
            lean: [-24, 0, 0],
            neck: [4, 0, 0],
            head: [-12, 0, 0],
            jaw: [38, 0, 0],
            ForeL: [2, -52, 40],
            ForeR: [2, -46, 34],
            foldForeL: [40, 0, 0],
            foldForeR: [50, 0, 0],
            HindL: [0, -4, 0],
            HindR: [0, -4, 0],
          },
        ],
        [
          0.58,
          {
            body: [0, -36, -8],
            lean: [6, 0, 0],
            neck: [18, 8, 0],
            head: [6, 0, 0],
            jaw: [2, 0, 0],
            ForeL: [2, -40, 0],
            ForeR: [2, -34, 0],
            foldForeL: [0, 0, 0],
            foldForeR: [0, 0, 0],
            HindL: [0, -26, 0],
            HindR: [0, -22, 0],
          },
        ],
        [
          0.78,
          {
            body: [0, -20, -6],
            ForeL: [0, -22, 4],
            ForeR: [0, -14, 0],
            HindL: [0, -14, 3],
            HindR: [0, -10, 0],
          },
        ],
      ]),
      // Howls.
      skill_01: beast.act(1.4, [
        [0.25, { body: [0, 6, -8], lean: [-10, 0, 0], neck: [14, 0, 0], head: [8, 0, 0] }],
        [
          0.45,
          { body: [0, 4, -6], lean: [-14, 0, 0], neck: [-36, 0, 0], head: [-32, 0, 0], jaw: [26, 0, 0] },
        ],
        [0.8, { body: [0, 4, -6], lean: [-14, 0, 0], neck: [-38, 0, 4], head: [-34, 0, 0], jaw: [30, 0, 0] }],
      ]),
      ...beast.die(),
    },
    sockets: [],
  };
}
