import { Pressable } from 'react-native';

export const PressTarget = Pressable;
