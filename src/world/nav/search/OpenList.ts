/**
 * A binary heap of small whole numbers (places in the mesh's stores) by cost. Of equal costs, the latest added comes
 * out first. Its memory is kept from search to search.
 */
export class OpenList {
  private _heap = new Int32Array(0);
  private _size = 0;
  private _added = 0;
  private _costs = new Float64Array(0);
  private _ages = new Int32Array(0);
  /** Where each number stands in the heap. */
  private _places = new Int32Array(0);

  get isEmpty() {
    return this._size === 0;
  }

  /** Empties the list and makes room for numbers below `limit`. */
  reset(limit: number) {
    this._size = 0;
    this._added = 0;
    if (limit <= this._heap.length) return;
    this._heap = new Int32Array(limit * 2);
    this._costs = new Float64Array(limit * 2);
    this._ages = new Int32Array(limit * 2);
    this._places = new Int32Array(limit * 2);
  }

  costOf(item: number) {
    return this._costs[item];
  }

  add(item: number, cost: number) {
    this._costs[item] = cost;
    this._ages[item] = this._added++;
    this.rise(this._size++, item);
  }

  lower(item: number, cost: number) {
    this._costs[item] = cost;
    this.rise(this._places[item], item);
  }

  /** Takes out the cheapest. */
  take(): number {
    const heap = this._heap;
    const first = heap[0];
    const moved = heap[--this._size];
    let place = 0;
    for (;;) {
      let child = 2 * place + 1;
      if (child >= this._size) break;
      if (child + 1 < this._size && this.isBefore(heap[child + 1], heap[child])) child++;
      if (!this.isBefore(heap[child], moved)) break;
      this.put(place, heap[child]);
      place = child;
    }
    this.put(place, moved);
    return first;
  }

  private rise(place: number, item: number) {
    while (place > 0) {
      const parent = (place - 1) >> 1;
      if (!this.isBefore(item, this._heap[parent])) break;
      this.put(place, this._heap[parent]);
      place = parent;
    }
    this.put(place, item);
  }

  private put(place: number, item: number) {
    this._heap[place] = item;
    this._places[item] = place;
  }

  private isBefore(a: number, b: number) {
    const difference = this._costs[a] - this._costs[b];
    return difference < 0 || (difference === 0 && this._ages[a] > this._ages[b]);
  }
}
