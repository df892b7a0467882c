/*
 * Lists the app's tabs and builds the navigator from that list, one screen per entry, with a
 * custom bar drawn from the navigator's props. The same list tells followLink which links lead to
 * a tab, so an entry added here counts there too.
 */
import { useFocusEffect } from 'expo-router';
import { Tabs } from 'expo-router/js-tabs';
import { features } from '@/core/features';
import type { ToggleIcon } from '@/core/widgets/icons';
import { partnerScreenLayout } from '../screenGuard';
import { FloatingTabBar } from './FloatingTabBar';
import { followAccount } from './followAccount';
import { TabIcon } from './TabIcon';

type Tab = { name: string; title: string; icon: ToggleIcon; hidden?: boolean; badge?: boolean };

/**
 * The order here is the order in which the screens are declared. Where the app opens is set apart
 * from it, by `initialRouteName`, so moving entries does not change the first tab.
 */
export const tabs: Tab[] = [
  { name: 'profile', title: 'پروفایل', icon: 'profile' },
  { name: 'analysis', title: 'گزارش', icon: 'report' },
  { name: 'messages', title: 'دستیار کلوا', icon: 'assistant', hidden: !features.assistant },
  {
    name: 'community',
    title: 'گفت‌وگو امن',
    icon: 'community',
    hidden: !features.community,
    badge: true,
  },
  { name: 'insights', title: 'آموزش', icon: 'education' },
  { name: 'today', title: 'امروز', icon: 'today' },
];

export function TabsLayout() {
  // Passed as a module-level function because useFocusEffect runs again whenever its callback
  // changes: an inline one would unsubscribe and ask anew on every render. What followAccount
  // returns ends the subscription on blur.
  useFocusEffect(followAccount);
  return (
    <Tabs
      initialRouteName="today"
      // The way back from every other tab leads to Today, and from there out of the app.
      backBehavior="initialRoute"
      screenLayout={partnerScreenLayout}
      screenOptions={{ headerShown: false, animation: 'fade' }}
      tabBar={(props) => <FloatingTabBar {...props} />}
    >
      {tabs.map(({ name, title, icon, badge, hidden }) => (
        <Tabs.Screen
          key={name}
          name={name}
          options={{
            title,
            tabBarIcon: ({ color, focused }) => (
              <TabIcon icon={icon} color={String(color)} focused={focused} badge={badge} />
            ),
            // A hidden tab keeps its route and only has no place in the bar.
            tabBarItemStyle: hidden && { display: 'none' },
          }}
        />
      ))}
    </Tabs>
  );
}
