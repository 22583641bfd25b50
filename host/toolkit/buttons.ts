import AccessibilityUtil from 'react-native-web/dist/modules/AccessibilityUtil';

// An HTML button can't contain another button and aligns its text itself, unlike a phone's. So buttons are plain
// elements with the role "button".
const elementOf = AccessibilityUtil.propsToAccessibilityComponent;
AccessibilityUtil.propsToAccessibilityComponent = (props: object) => {
  const element = elementOf(props);
  return element === 'button' ? undefined : element;
};
