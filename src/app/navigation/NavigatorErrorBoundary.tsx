import { type PropsWithChildren, useState } from 'react';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';

type Props = PropsWithChildren<{
  navigation: { canGoBack(): boolean; goBack(): void };
}>;

function NavigatorErrorBoundary({ children, navigation }: Props) {
  const [isLeaving, setIsLeaving] = useState(false);
  const goBack = () => {
    if (!navigation.canGoBack()) return;
    // The card is still there while it moves out: drawn again, the screen would fail again.
    setIsLeaving(true);
    navigation.goBack();
  };
  return (
    <FatalErrorBoundary screenName="root_navigator" recoveryTitle="뒤로가기" onRecovery={goBack}>
      {isLeaving ? null : children}
    </FatalErrorBoundary>
  );
}

/** The layout of every stack's screens: each has a boundary of its own, so that one that fails leaves the others as they are. */
export const guardScreen = ({ children, navigation }: Props) => (
  <NavigatorErrorBoundary navigation={navigation}>{children}</NavigatorErrorBoundary>
);
