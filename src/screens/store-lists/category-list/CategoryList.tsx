/*
 * Lists a genre's categories as expandable sections, and opens the category screen when a
 * subcategory is pressed. CategoryList takes the genre from the route and provides the frame;
 * CategoryTree queries the categories and renders a CategorySection for each. A failed first load
 * goes to NetworkErrorBoundary, whose refresh action runs the same query again.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Analytics } from '#/analytics/Analytics';
import { getCategoryList } from '#/api/categories';
import { getQuvoPlatform } from '#/bridges/platform';
import { useApp } from '#/context/AppContext';
import { useRouteParams, useScreenName } from '#/context/route';
import { useOpenCategoryDetail } from '#/links/openers';
import { parseCategoryDomain } from '#/models/store-home/category-tables';
import { QueryKey } from '#/store/QueryKey';
import { FatalErrorBoundary } from '#/ui/errors/FatalErrorBoundary';
import { NetworkErrorBoundary } from '#/ui/network-error/NetworkErrorBoundary';
import { ScrollView } from '#/ui/primitives/ScrollView';
import { NavigationBar } from '#/ui/screen/NavigationBar';
import { ScreenFrame } from '#/ui/screen/ScreenFrame';
import { CategorySection } from './CategorySection';

export function CategoryList() {
  const { genre } = useRouteParams('CategoryList');
  return (
    <ScreenFrame>
      <NavigationBar title={`${genre} 카테고리`} />
      <FatalErrorBoundary screenName={useScreenName()}>
        <CategoryTree genre={genre} />
      </FatalErrorBoundary>
    </ScreenFrame>
  );
}

function CategoryTree({ genre }: { genre: string }) {
  const screenName = useScreenName();
  const { isZelkan } = useApp();
  // The platform depends on the edition. It goes into both the request and the query key, so each
  // platform's list is cached separately.
  const platform = getQuvoPlatform(isZelkan);
  const openCategoryDetail = useOpenCategoryDetail();
  // Kept apart from the query's own state: refetching a query that has no data yet puts it back to
  // pending and clears isLoadingError.
  const [isRefreshing, setIsRefreshing] = useState(false);
  const { data, isLoadingError, refetch } = useQuery({
    // A query function must not resolve to undefined, so a response without a list becomes an
    // empty array. The screen then shows no sections rather than an error.
    queryFn: async () => (await getCategoryList({ domain: parseCategoryDomain(genre), platform }))?.data?.categoryList ?? [],
    queryKey: QueryKey.CategoryList(genre, platform),
  });

  // By default refetch resolves even when the request fails, so the flag is cleared in both cases.
  // After a failure isLoadingError is true again and takes over from the flag.
  const refresh = async () => {
    setIsRefreshing(true);
    await refetch();
    setIsRefreshing(false);
  };

  return (
    <NetworkErrorBoundary
      isRefreshing={isRefreshing}
      // The error state lasts during a refresh, so that the spinner stays.
      isServiceError={isLoadingError || isRefreshing}
      onRefresh={() => void refresh()}
    >
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        {data?.map((category, index) => (
          <CategorySection
            // Two genres in one list may have categories of the same name.
            key={index}
            category={category}
            onPressSubCategory={({ id, title }) => {
              // The detail screen gets titles as well as the id: it shows subCategoryTitle in its
              // navigation bar and logs both titles with its events.
              openCategoryDetail({ categoryId: id, categoryTitle: category.title, genre, subCategoryTitle: title });
              Analytics.logEvent(screenName, 'select', 'category_item', { category: category.title, genre, subCategory: title });
            }}
            onToggle={isOpen => Analytics.logEvent(screenName, 'toggle', 'item', { isOpen, title: category.title })}
          />
        ))}
      </ScrollView>
    </NetworkErrorBoundary>
  );
}

const styles = StyleSheet.create({
  content: { paddingBottom: 58 },
});
