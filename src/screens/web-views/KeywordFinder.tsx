import { useState } from 'react';
import { normalizeKeywordFinderUrl } from '#/addresses/normalize-url';
import { useApp } from '#/context/AppContext';
import { useRouteParams } from '#/context/route';
import { useWindowInfo } from '#/context/WindowInfo';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { WebPageFrame } from '#/web-view/WebPageFrame';
import { WebView } from '#/web-view/WebView';
import { useFreshPage } from './useFreshPage';

/** Finds books by the keywords that readers choose. */
export function KeywordFinder() {
  const params = useRouteParams('KeywordFinder');
  const { isCompactLayout } = useWindowInfo();
  const { isZelkan } = useApp();
  const [title, setTitle] = useState(params.headerTitle);
  const key = useFreshPage(params);
  return (
    <WebPageFrame>
      <NavigationBar title={title} style={{ marginBottom: 2 }} />
      <WebView
        key={key}
        url={normalizeKeywordFinderUrl({ resourceUrl: params.url, params: { isCompactLayout, isZelkan } })}
        showsVerticalScrollIndicator={false}
        showsHorizontalScrollIndicator={false}
        overScrollMode="never"
        onLoadTitle={setTitle}
      />
    </WebPageFrame>
  );
}
