/*
 * Writes the skill files and the sound that one of them names. The records in `files` refer to
 * effects by URL; `skillFile` gathers those URLs, looks up the effects behind them and packs their
 * layers and materials into the same file, so each file brings along the effects it plays.
 * Pictures are only listed by name, and have to be put out elsewhere.
 */
import { encodeMaterial } from '../../../src/kv3d/files/MaterialFile';
import { fileSection, imageSection, SectionTag } from '../../../src/kv3d/files/sections';
import { getSkillUrl } from '../../../src/kv3d/res/UnitFunction';
import { BeginType, encodeSkill, SkillType, type SkillRecord } from '../../../src/kv3d/spare/files/SkillFile';
import type { Output } from '../building/Job';
import { sockets } from '../models/core/measures';
import common from '../particles/effects/common';
import exorcist from '../particles/effects/exorcistSkills';
import mage from '../particles/effects/mageSkills';
import { effectUrl } from '../particles/effectUrl';
import { materialFile, materialUrl } from '../particles/materials';
import { pictureUrl } from '../particles/Picture';
import { NOWHERE, xyzw } from '../particles/units';
import { effectFile } from '../particles/writer';
import { boom } from './boom';

const FILE_VERSION = 36;
/**
 * Named by a skill record and used for the path in `work`, so both change together.
 */
const SOUND = 'boom.wav';

/**
 * On equal names the later list wins. The keys are also the type of the names below, so a misspelt
 * effect fails the type check.
 */
const effects = { ...common, ...mage, ...exorcist };
const url = (name: keyof typeof effects) => effectUrl(name);

/**
 * What the flying effects share; a record that spreads it can override single values, as the
 * second ball of `jichu_1` does with its frame and start.
 */
const flight = {
  frame: 16,
  beginType: BeginType.SOCKET,
  beginSocket: sockets.weapon,
  multype: 0,
  speed: 0.6,
};
/**
 * Names two effects, the ball and its end, and `skillFile` has to collect both.
 */
const fiery = {
  ...flight,
  url: url('ef/common/fireball'),
  hitSocket: sockets.chest,
  endParticle: url('ef/skill/fire_hit'),
};
/**
 * `ahead` is the third coordinate of the position, so 130 puts the effect 130 along z from the
 * origin. Without it the effect stays at the origin.
 */
const placed = (name: keyof typeof effects, frame: number, ahead = 0) =>
  ({ url: url(name), frame, hasSocket: false, pos: xyzw([0, 0, ahead]), rotation: xyzw(NOWHERE) }) as const;
/**
 * The zero is fixed, so this fits numbers of one digit: 3 gives `skill_03`, but 10 would give
 * `skill_010`.
 */
const skill = (number: number) => ({ skillname: `skill_0${number}`, action: `skill_0${number}`, blood: 0 });

/** One effect before the caster. The preview of skills asks each file for the same six names. */
const plain = (skillname: string, effect: keyof typeof effects): SkillRecord => ({
  skillname,
  action: skillname.replace('m_', ''),
  blood: 0,
  type: SkillType.FixEffect,
  data: [placed(effect, 18, 130)],
});
/**
 * Their actions lose the `m_`, so `m_skill_01` plays the action `skill_01`, the same as the plain
 * skill of that number.
 */
const greater = [
  plain('m_skill_01', 'ef/common/shockwave'),
  plain('m_skill_02', 'ef/common/explosion'),
  plain('m_skill_03', 'ef/common/ice'),
];

/**
 * The keys go through `getSkillUrl` to become paths. Each list has the three plain skills first
 * and then the shared `greater` ones.
 */
const files: Record<string, SkillRecord[]> = {
  jichu_1: [
    {
      ...skill(1),
      type: SkillType.TrajectoryDynamicTarget,
      data: [fiery, { ...fiery, frame: 30, beginType: BeginType.OFFSET, beginPos: { x: 0, y: 220, z: 30 } }],
    },
    { ...skill(2), type: SkillType.TrajectoryDynamicTarget, data: [{ ...fiery, multype: 1, speed: 0.5 }] },
    plain('skill_03', 'ef/skill/fire_hit'),
    ...greater,
  ],
  jichu_2: [
    {
      ...skill(1),
      type: SkillType.TrajectoryDynamicPoint,
      data: [{ ...flight, url: url('ef/skill/flyingSword_flight') }],
    },
    plain('skill_02', 'ef/skill/sword_hit'),
    plain('skill_03', 'ef/common/explosion'),
    ...greater,
  ],
  jichu_3: [
    {
      ...skill(1),
      type: SkillType.FixEffect,
      data: [0, 18].map((frame) => ({
        url: url('ef/skill/sword_hit'),
        frame,
        hasSocket: true,
        socket: sockets.weapon,
      })),
    },
    {
      ...skill(2),
      type: SkillType.FixEffect,
      sound: { time: 20, name: SOUND },
      shock: [{ time: 20, lasttime: 18, amp: 16 }],
      data: [placed('ef/skill/fireball_cast', 0), placed('ef/common/explosion', 20, 220)],
    },
    {
      ...skill(3),
      type: SkillType.FixEffect,
      data: [12, 22, 32].map((frame) => placed('ef/common/ice', frame)),
    },
    ...greater,
  ],
};

/** It carries its effects and their materials, and names their pictures. */
function skillFile(skillUrl: string, skills: SkillRecord[]) {
  // Only some kinds of data have an `endParticle`, hence the test with `in`. Where it is missing,
  // `false` lands in the set, which does no harm as only URLs are looked up.
  const named = new Set(
    skills.flatMap(({ data }) => data.flatMap((key) => [key.url, 'endParticle' in key && key.endParticle])),
  );
  // Going through `effects` rather than the names takes each effect once, however often it is
  // used: `jichu_1` names the fireball three times, yet carries five effects in all. A URL that
  // matches none of them is passed over in silence.
  const used = Object.entries(effects).filter(([name]) => named.has(effectUrl(name)));
  const layers = used.flatMap(([, layers]) => layers);
  // Keyed by URL, so a material shared by several layers is stored once; if two had the same URL,
  // the later would stay.
  const materials = new Map(layers.map(({ material }) => [materialUrl(material), material]));
  return encodeSkill({
    version: FILE_VERSION,
    skillUrl,
    images: imageSection(
      [...new Set(layers.map(({ picture }) => pictureUrl(picture)))].map((name) => ({ name })),
    ),
    materials: fileSection(
      SectionTag.MATERIAL_TYPE,
      [...materials].map(([name, material]) => ({ name, bytes: encodeMaterial(materialFile(material)) })),
    ),
    particles: fileSection(
      SectionTag.PARTICLE_TYPE,
      used.map(([name, layers]) => ({ name: effectUrl(name), bytes: effectFile(layers) })),
    ),
    skills,
  });
}

/**
 * The URL inside each file is its path without `assets/`, made by the same call.
 */
export const work = (): Output[] => [
  ...Object.entries(files).map(([name, skills]) => ({
    path: `assets/${getSkillUrl(name)}`,
    data: skillFile(getSkillUrl(name), skills),
  })),
  { path: `assets/skill/sound/${SOUND}`, data: boom() },
];
