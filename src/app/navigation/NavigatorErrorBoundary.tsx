import { type PropsWithChildren, useState } from 'react';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';

type Props = PropsWithChildren<{
  navigation: { canGoBack(): boolean; goBack(): void };
}>;

function NavigatorErrorBoundary({ children, navigation }: Props) {
  const [isLeaving, setIsLeaving] = useState(false);
  const goBack = () => {
    if (!navigation.canGoBack()) return;
    // The failed screen stays mounted while it slides out, and its content would fail again.
    setIsLeaving(true);
    navigation.goBack();
  };
  return (
    <FatalErrorBoundary screenName="root_navigator" recoveryTitle="뒤로가기" onRecovery={goBack}>
      {isLeaving ? null : children}
    </FatalErrorBoundary>
  );
}

/** Gives each screen of a stack its own error boundary, so that a failure doesn't affect the others. */
export const guardScreen = ({ children, navigation }: Props) => (
  <NavigatorErrorBoundary navigation={navigation}>{children}</NavigatorErrorBoundary>
);
