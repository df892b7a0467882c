import * as SecureStore from 'expo-secure-store';
import { rememberedStore } from './rememberedStore';

/** The phone's encrypted key-value store. Each operation may fail. */
export const { getItem, setItem, deleteItem } = rememberedStore({
  getItem: (key) => SecureStore.getItemAsync(key),
  setItem: (key, value) => SecureStore.setItemAsync(key, value),
  deleteItem: (key) => SecureStore.deleteItemAsync(key),
});

/** Only in a browser does the app run more than once. */
export const aloneInStore = <Result>(work: () => Promise<Result>) => work();
