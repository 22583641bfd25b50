import AccessibilityUtil from 'react-native-web/dist/modules/AccessibilityUtil';

// The page's own button element may hold no other button, and aligns its text itself. A phone's may and doesn't, so
// that a button is a plain element with the role.
const elementOf = AccessibilityUtil.propsToAccessibilityComponent;
AccessibilityUtil.propsToAccessibilityComponent = (props: object) => {
  const element = elementOf(props);
  return element === 'button' ? undefined : element;
};
