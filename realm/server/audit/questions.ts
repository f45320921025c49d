import { allFeatures } from '../testRealm';

/** They ask how things stand, and change nothing. */
export const questions = allFeatures
  .flatMap(({ messages = [] }) => messages.map(({ schema }) => schema))
  .filter(({ fields, name }) => !fields.length && /Info|Show|Panel|List|Card$|CangBaoTu$/.test(name));
