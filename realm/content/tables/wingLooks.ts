/** The grades of the wing, with their feathers' colours from root to tip. */
export const wingLooks: { name: string; colors: [string, string, string] }[] = [
  { name: '流云素羽', colors: ['#ffffff', '#e4ebf4', '#a9bcd6'] },
  { name: '青鸾碧羽', colors: ['#e6fff0', '#4fd0a0', '#13705c'] },
  { name: '霜天寒翼', colors: ['#f0fbff', '#6cc4f5', '#2448b8'] },
  { name: '紫霄雷翼', colors: ['#f2e8ff', '#a878f0', '#41208f'] },
  { name: '朱雀炎翼', colors: ['#ffe9b8', '#ff7a2a', '#a8121c'] },
  { name: '幽冥玄翼', colors: ['#4a4058', '#2a1c3c', '#e0284c'] },
  { name: '金乌曜翼', colors: ['#fffbe0', '#ffcf3c', '#d0700c'] },
  { name: '九天神翼', colors: ['#ffffff', '#ffd9a0', '#58c8ff'] },
];
