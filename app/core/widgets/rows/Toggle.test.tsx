import { render } from '@testing-library/react-native';
import { Picture } from '@/platform/Picture';
import { Toggle } from './Toggle';

// Neither knows `aria-label`: with it alone, the screen reader found a switch without a name.
test.each([
  ['a switch', <Toggle key={0} label="یادآور قرص" value onChange={() => {}} />],
  ['a picture', <Picture key={1} label="یادآور قرص" source="" style={{}} />],
])("a phone's screen reader knows the name of %s", (_, control) => {
  const named = render(control).getByLabelText('یادآور قرص');
  expect(named.props.accessibilityLabel).toBe('یادآور قرص');
});
