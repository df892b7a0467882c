/*
 * Shows one button that turns selected at the first touch and stays so.
 */
import { useState } from 'react';
import { Pressable, Text } from 'react-native';

export default function EmptyScreen() {
  const [touched, setTouched] = useState(false);
  return (
    <Pressable role="button" aria-selected={touched} onPress={() => setTouched(true)}>
      <Text>Touch</Text>
    </Pressable>
  );
}
