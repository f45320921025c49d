export function addOnce<T>(list: T[], item: T) {
  if (!list.includes(item)) list.push(item);
}

export function removeFrom<T>(list: T[], item: T) {
  const index = list.indexOf(item);
  if (index >= 0) list.splice(index, 1);
}
