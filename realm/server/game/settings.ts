import { create } from '@bufbuild/protobuf';
import { StringKeyValueSchema } from '#proto/base';
import { CS36_CommonSettingUpdateSchema } from '#proto/common';
import { on } from '../feature';
import { did } from '../rules/deeds';

declare module '../rules/deeds' {
  interface Deeds {
    settings: { keys: string[] };
  }
}

/** A player may not fill the realm's file: so many entries, of so many characters. */
const MOST_ENTRIES = 300;
const LONGEST_VALUE = 500;
const KEY = /^\d{1,9}$/;

export const messages = [
  // They come back with the login. An empty value removes its key.
  on(CS36_CommonSettingUpdateSchema, (player, { setting }) => {
    const { state } = player;
    const kept = new Map(state.setting.map(({ key, value }) => [key, value]));
    for (const { key, value } of setting) {
      const hasRoom = kept.has(key) || kept.size < MOST_ENTRIES;
      if (!value) kept.delete(key);
      else if (hasRoom && KEY.test(key) && value.length <= LONGEST_VALUE) kept.set(key, value);
    }
    state.setting = [...kept].map(([key, value]) => create(StringKeyValueSchema, { key, value }));
    did(player, { kind: 'settings', keys: setting.map(({ key }) => key) });
  }),
];
