import { Global } from '../../../core/Global';
import { color } from '../../../ui/theme';

/** The fields of a setting's value, as numbers. */
export const fieldsOf = (key: number) => (Global.model.settings.getData(key) ?? '').split(';').map(Number);

/** Stores fields; a switch is 1 or 0. */
export function setFields(key: number, ...fields: (string | number | boolean)[]) {
  Global.model.settings.setting(
    key,
    fields.map((one) => (typeof one === 'boolean' ? Number(one) : one)).join(';'),
  );
}

/** An item's name in the colour of its quality. */
export function itemLook(itemId: string): { text: string; color: string } {
  const item = Global.model.props.getPropVoByID(itemId);
  return { text: item?.name ?? '', color: item?.color ?? color.text };
}
