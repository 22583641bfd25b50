import { View } from 'react-native';
import { CommentSortType } from '#/api/comment-records';
import { CommentNavigationBar } from '#/screens/comments/header/CommentNavigationBar';
import { Report } from '#/screens/comments/report/Report';
import { Radio } from '#/ui/primitives/Radio';
import { Group } from '../parts';

export const title = 'Comments';

const ignore = () => {};

export function Page() {
  return (
    <>
      <Group title="CommentNavigationBar">
        {[undefined, CommentSortType.MostLiked, CommentSortType.RecentFirst].map(sortType => (
          <View key={sortType ?? ''} style={{ marginHorizontal: -16, overflow: 'hidden', width: '110%' }}>
            <CommentNavigationBar
              title={sortType ? '전체 댓글' : '답글'}
              subtitle="1,234"
              sortType={sortType}
              onPressSortType={ignore}
              onPressBack={ignore}
            />
          </View>
        ))}
      </Group>
      <Group title="Report">
        <Report onSelectReason={ignore} />
      </Group>
      <Group title="Radio, disabled">
        <Radio value disabled onValueChange={ignore} />
        <Radio value={false} disabled onValueChange={ignore} />
      </Group>
    </>
  );
}
