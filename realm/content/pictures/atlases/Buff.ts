import type { TintedIcons } from '../PictureList';

/** Of the lasting bonuses; those of fights are in `icons.ts`. */
export const buffIcons: TintedIcons = {
  noble: { shape: 'laurel-crown', of: ['gold'], tint: '#7a3aa0' },
  goldCard: { shape: 'ribbon-medal', of: ['gold'], tint: '#b8861c' },
  silverCard: { shape: 'ribbon-medal', of: ['silver'], tint: '#5a7aa0' },
  copperCard: { shape: 'ribbon-medal', of: ['amber'], tint: '#2f7a6a' },
  dice: { shape: 'rolling-dices', of: ['silver'], tint: '#b8302c' },
  petDice: { shape: 'rolling-dices', of: ['jade'], tint: '#2f8a5a' },
  pet: { shape: 'paw-print', of: ['amber'], tint: '#b8501c' },
};
