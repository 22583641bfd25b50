import { View } from 'react-native';
import { Logger } from '#/base/Logger';

interface Props {
  height?: number;
  width?: number;
  testID?: string;
}

export function EmptyBlock({ height, width, testID }: Props) {
  if (!height && !width) {
    Logger.error('EmptyBlock에 width, height 가 모두 유효하지 않은 경우, 아무것도 그리지 않습니다');
    return null;
  }
  return <View testID={testID} style={{ height, width }} />;
}
