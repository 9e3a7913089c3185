import * as memoryHistory from 'expo-router/build/fork/createMemoryHistory';

const { createMemoryHistory } = memoryHistory;

/**
 * When several screens close at once, the router looks for the entry to return to by its distance, such as
 * -3, while its history counts from the first entry. It found none and went back by one, and the browser's
 * button then led to the same screen again.
 */
Object.assign(memoryHistory, {
  createMemoryHistory() {
    const history = createMemoryHistory();
    const { get } = history;
    history.get = (place) => get(place < 0 ? history.index + place : place);
    return history;
  },
});
