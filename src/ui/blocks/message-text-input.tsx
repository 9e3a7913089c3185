import { TextInput } from 'react-native';

export const MessageTextInput = TextInput;
