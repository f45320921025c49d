import { Global } from '../../core/Global';
import type { EquipVo } from '../../core/tables/EquipVo';
import type { SuitVo } from '../../core/tables/SuitVo';

/** What was worn before the change, by slot; only pieces that belong to some suit. */
type Before = ReadonlyMap<number, EquipVo>;

/** The suits that lacked one member until a piece was put on at a slot, in the place of `old`. */
export function completedSuits(piece: EquipVo, slot: number, old?: EquipVo): number[] {
  const { props } = Global.model;
  const container = props.getEquipContainerType(piece);
  const members = props.suitsOf(piece).flatMap((id) => membersOf(props.getSuitvoById(id)));
  const before = new Map<number, EquipVo>();
  const others: number[] = [];
  for (const place of new Set(members.flatMap(({ poss }) => poss))) {
    const worn =
      place === slot ? old : props.getEquipVoById(props.getEquipByTypePos(container, place)?.id ?? '');
    if (!worn || !props.suitsOf(worn).length) continue;
    before.set(place, worn);
    if (place !== slot) others.push(...props.suitsOf(worn));
  }

  return [...new Set(others)]
    .sort((a, b) => a - b)
    .filter((id) => {
      const suit = props.getSuitvoById(id);
      const needed = suit && missingAt(slot, suit, before, others.filter((other) => other === id).length);
      return needed && props.countsAs(piece, needed, suit.canCheckHigh);
    });
}

function membersOf(suit?: SuitVo): EquipVo[] {
  return suit?.equipIds.flatMap((id) => Global.model.props.getEquipVoById(id) ?? []) ?? [];
}

/** Sets aside the copies that were complete; if the next lacked only the member at that slot, answers it. */
function missingAt(slot: number, suit: SuitVo, before: Before, mostCopies: number): EquipVo | undefined {
  const { props } = Global.model;
  const used = new Set<number>();
  let needed: EquipVo | undefined;
  for (let copy = 0; copy < mostCopies; copy++) {
    const found: string[] = [];
    const places: number[] = [];
    for (const member of membersOf(suit)) {
      if (found.includes(member.id)) continue;
      for (const place of member.poss) {
        if (place === slot) needed = member;
        const worn = used.has(place) ? undefined : before.get(place);
        if (!worn || !props.countsAs(worn, member, suit.canCheckHigh)) continue;
        found.push(worn.id);
        places.push(place);
        break;
      }
    }
    for (const place of places) used.add(place);
    if (found.length >= suit.count) continue;
    const isOneShort = found.length === suit.count - 1 && !used.has(slot);
    return isOneShort && needed && !found.includes(needed.id) ? needed : undefined;
  }
  return undefined;
}
