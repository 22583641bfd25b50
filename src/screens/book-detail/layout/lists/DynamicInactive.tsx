import { useNavigation } from '@react-navigation/native';
import { type PropsWithChildren, useEffect, useState } from 'react';
import { View } from 'react-native';

interface Props {
  /** Of the page's entry among the app's open screens. */
  activeKey?: string;
  /** The page keeps its content while fewer screens than this lie above it. */
  maxActive?: number;
}

/** Blanks a page that lies deep under others. The blank is as high as the content, so that scroll offsets stay right. */
export function DynamicInactive({ activeKey, children, maxActive = 2 }: PropsWithChildren<Props>) {
  const navigation = useNavigation();
  const [isActive, setIsActive] = useState(true);
  const [height, setHeight] = useState(0);

  useEffect(() => {
    const screens = navigation.getParent();
    return screens?.addListener('state', () => {
      const { routes } = screens.getState();
      const index = routes.findIndex(({ key }) => key === activeKey);
      if (index >= 0) setIsActive(routes.length - 1 - index < maxActive);
    });
  }, [activeKey, maxActive, navigation]);

  return (
    <View style={!isActive && { height }} onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      {isActive && children}
    </View>
  );
}
