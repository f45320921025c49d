// The mounts and skins, for their rows, pictures and models. `model` is the number of the role file.

export const mountTypes = [
  { name: '照夜白', model: 60001, glow: '#ffe9b0', of: ['silver', 'gold'] },
  { name: '乌骓', model: 60002, glow: '#5f8fff', of: ['steel', 'sapphire'] },
  { name: '赤兔', model: 60003, glow: '#ff5a2a', of: ['cinnabar', 'gold'] },
] as const;

export const mountSkins = [
  { name: '冰魄麟驹', model: 60011, glow: '#7fdcff', of: ['frost', 'silver'] },
  { name: '鎏金天马', model: 60012, glow: '#ffc040', of: ['gold', 'amber'] },
] as const;

/** Names the pictures of its name and the icon of its token. */
export const pictureOf = ({ model }: { model: number }) => `horse${model}`;
