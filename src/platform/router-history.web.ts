import * as memoryHistory from 'expo-router/build/fork/createMemoryHistory';

const { createMemoryHistory } = memoryHistory;

/**
 * Mends a fault of expo-router 57.0.32. When several screens close at once, its `useLinking` asks for the entry to
 * return to by its distance, such as -3, while `get` counts from the first entry. It found none and went back by one,
 * and the browser's button then led to the same screen again. Once `useLinking` calls `history.get(nextIndex)`, this
 * file can go.
 */
Object.assign(memoryHistory, {
  createMemoryHistory() {
    const history = createMemoryHistory();
    const { get } = history;
    history.get = (place) => get(place < 0 ? history.index + place : place);
    return history;
  },
});
