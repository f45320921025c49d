import { MEMBERS } from '../gl/Context3D';

/** Numbers about each of those who are drawn by one call: a matrix, whose last row has room for others. */
export const MEMBER_FLOATS = 16;
/** Of them, the texel at which a figure's pose begins. */
export const POSE = 3;

/**
 * Where a display stands: with WebGL 2 one of several that are drawn by one call, else the only one, whose matrix is a
 * uniform of that name.
 */
export const placeOf = (uniform: string) => `
#ifdef BATCHED
attribute float member;
uniform vec4 members[${(MEMBERS * MEMBER_FLOATS) / 4}];
mat4 place() {
  int i = int(member) * 4;
  return mat4(vec4(members[i].xyz, 0.0), vec4(members[i + 1].xyz, 0.0), vec4(members[i + 2].xyz, 0.0),
    vec4(members[i + 3].xyz, 1.0));
}
#else
uniform mat4 ${uniform};
mat4 place() {
  return ${uniform};
}
#endif`;
