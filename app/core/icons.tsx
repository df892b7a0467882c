import { House } from 'phosphor-react-native/src/icons/House';
export const x = <House size={2} weight="fill" />;
