import type { DateKey } from 'domain/dateKeys';
import { router } from 'expo-router';
import { StyleSheet, View } from 'react-native';
import { HomeAction } from './home/HomeAction';
import { endTodayTour } from './useTodayTour';

const routes = {
  period: '/(app)/log-period',
  symptoms: '/(app)/symptoms',
  relationship: '/(app)/sex-log',
} as const;

type Props = {
  day: DateKey;
  /** The day is a recorded period day. */
  editPeriod: boolean;
  disabled: boolean;
};

/** What she can log for the selected day. */
export function QuickActions({ day, editPeriod, disabled }: Props) {
  const open = (icon: keyof typeof routes) => () => {
    endTodayTour();
    router.push({ pathname: routes[icon], params: { date: day } });
  };
  return (
    <View style={styles.row}>
      <HomeAction
        label={editPeriod ? 'ویرایش پریود' : 'ثبت پریود'}
        icon="period"
        primary
        disabled={disabled}
        onPress={open('period')}
      />
      <HomeAction label="علائم" icon="symptoms" disabled={disabled} onPress={open('symptoms')} />
      <HomeAction
        label="رابطه"
        icon="relationship"
        disabled={disabled}
        onPress={open('relationship')}
      />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row-reverse' } });
