import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';

export function NavigatorErrorBoundary({ children }: PropsWithChildren) {
  const navigation = useNavigation();
  const goBack = () => {
    if (navigation.canGoBack()) navigation.goBack();
  };
  return (
    <FatalErrorBoundary screenName="root_navigator" recoveryTitle="뒤로가기" onRecovery={goBack}>
      {children}
    </FatalErrorBoundary>
  );
}
