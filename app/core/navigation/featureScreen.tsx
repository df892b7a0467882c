import { type Href, useFocusEffect } from 'expo-router';
import { type ComponentType, useCallback } from 'react';
import { features } from '@/core/features';
import { returnTo } from './openScreen';

/** The screen while its feature is switched on; while it is off, its address leads elsewhere. */
export const featureScreen = (
  feature: keyof typeof features,
  Screen: ComponentType,
  elsewhere: Href,
): ComponentType => (features[feature] ? Screen : () => <Elsewhere href={elsewhere} />);

function Elsewhere({ href }: { href: Href }) {
  useFocusEffect(useCallback(() => returnTo(href), [href]));
  return null;
}
