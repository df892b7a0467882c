import { Tabs } from 'expo-router/js-tabs';
import { enableFreeze } from 'react-native-screens';
import { features } from '@/core/features';
import type { ToggleIcon } from '@/core/icons';
import { partnerScreenLayout } from '../screenGuard';
import { FloatingTabBar } from './FloatingTabBar';
import { TabIcon } from './TabIcon';

enableFreeze(true);

type Tab = { name: string; title: string; icon: ToggleIcon; shown?: boolean; badge?: boolean };

const tabs: Tab[] = [
  { name: 'profile', title: 'پروفایل', icon: 'profile' },
  { name: 'analysis', title: 'گزارش', icon: 'report' },
  { name: 'messages', title: 'دستیار کلوا', icon: 'assistant', shown: features.assistant },
  {
    name: 'community',
    title: 'گفت‌وگو امن',
    icon: 'community',
    shown: features.community,
    badge: true,
  },
  { name: 'insights', title: 'آموزش', icon: 'education' },
  { name: 'today', title: 'امروز', icon: 'today' },
];

export function TabsLayout() {
  return (
    <Tabs
      initialRouteName="today"
      // The way back from every other tab leads to Today, and from there out of the app.
      backBehavior="initialRoute"
      screenLayout={partnerScreenLayout}
      screenOptions={{ headerShown: false, lazy: true, freezeOnBlur: true, animation: 'fade' }}
      tabBar={(props) => <FloatingTabBar {...props} />}
    >
      {tabs.map(({ name, title, icon, badge, shown = true }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{
            title,
            tabBarIcon: ({ color, focused }) => (
              <TabIcon icon={icon} color={String(color)} focused={focused} badge={badge} />
            ),
            // A hidden tab keeps its route and only has no place in the bar.
            tabBarItemStyle: shown ? undefined : { display: 'none' },
          }}
        />
      ))}
    </Tabs>
  );
}
