import { type Href, Redirect } from 'expo-router';
import type { ComponentType } from 'react';
import { features } from '@/core/features';

/** The screen while its feature is switched on; while it is off, its address leads elsewhere. */
export const featureScreen = (
  feature: keyof typeof features,
  Screen: ComponentType,
  elsewhere: Href,
): ComponentType => (features[feature] ? Screen : () => <Redirect href={elsewhere} />);
