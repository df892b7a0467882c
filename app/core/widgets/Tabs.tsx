import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { AppText } from './AppText';
import { Icon, type IconName } from './icons';
import { Choice } from './inputs/Choice';

type Props<Id> = {
  tabs: readonly { id: Id; label: string; spoken?: string; icon?: IconName }[];
  selected: Id;
  onSelect: (id: Id) => void;
  look: {
    row: ViewStyle;
    tab: ViewStyle;
    selected: ViewStyle;
    label: TextStyle;
    selectedLabel?: TextStyle;
  };
};

/** Pages side by side, of which one is shown; each place gives them its own look. */
export function Tabs<Id extends string>({ tabs, selected, onSelect, look }: Props<Id>) {
  return (
    <View role="tablist" style={[styles.row, look.row]}>
      {tabs.map(({ id, label, spoken = label, icon }) => (
        <Choice
          key={id}
          role="tab"
          label={spoken}
          chosen={id === selected}
          onPress={() => onSelect(id)}
          style={[styles.tab, look.tab]}
          chosenStyle={look.selected}
        >
          {icon && <Icon name={icon} size={22} />}
          <AppText style={[styles.label, look.label, id === selected && look.selectedLabel]}>
            {label}
          </AppText>
        </Choice>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row-reverse' },
  tab: { alignItems: 'center', justifyContent: 'center' },
  label: { textAlign: 'center' },
});
