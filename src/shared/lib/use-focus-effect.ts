/**
 * Runs an effect as long as the screen around is in front. The router's own waits for the state of the app, which
 * screens have already, and for that draws each chat and each sheet a second time.
 */
export { useFocusEffect } from 'expo-router/react-navigation';
