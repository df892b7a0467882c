import { router } from 'expo-router';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { ModeHeading } from './ModeHeading';
import { RowGroup } from './RowGroup';

/** Frames the articles that were picked for her. */
export const ModeReading = ({ children }: { children: ReactElement }) => (
  <>
    <ModeHeading
      title="برای خواندن"
      action="همه مطالب"
      onPress={() => router.navigate('/(app)/(tabs)/insights')}
    />
    <RowGroup>
      <View style={styles.rows}>{children}</View>
    </RowGroup>
  </>
);

// The last row's rule falls together with the frame.
const styles = StyleSheet.create({ rows: { marginBottom: -1 } });
