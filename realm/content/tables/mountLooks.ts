// The mounts and skins, for their rows, pictures and models. `model` is the number of the role file; `id` and
// `skills`, which numbers its skills among those of all mounts and skins, are for good.

export const mountTypes = [
  { id: 1, skills: 0, name: '照夜白', model: 60001, glow: '#ffe9b0', of: ['silver', 'gold'] },
  { id: 2, skills: 1, name: '乌骓', model: 60002, glow: '#5f8fff', of: ['steel', 'sapphire'] },
  { id: 3, skills: 2, name: '赤兔', model: 60003, glow: '#ff5a2a', of: ['cinnabar', 'gold'] },
] as const;

export const mountSkins = [
  { id: 1, skills: 3, name: '冰魄麟驹', model: 60011, glow: '#7fdcff', of: ['frost', 'silver'] },
  { id: 2, skills: 4, name: '鎏金天马', model: 60012, glow: '#ffc040', of: ['gold', 'amber'] },
] as const;

/** Names the pictures of its name and the icon of its token. */
export const pictureOf = ({ model }: { model: number }) => `horse${model}`;
