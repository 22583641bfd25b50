export const SectionItemSkeleton = (props: { layout: string }) => {
  void props;
  return null;
};
