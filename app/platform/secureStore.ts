import * as SecureStore from 'expo-secure-store';
import { rememberedStore } from './rememberedStore';

/** The phone's encrypted key-value store. Each operation may fail. */
export const { getItem, setItem, deleteItem } = rememberedStore({
  getItem: (key) => SecureStore.getItemAsync(key),
  setItem: (key, value) => SecureStore.setItemAsync(key, value),
  deleteItem: (key) => SecureStore.deleteItemAsync(key),
});
