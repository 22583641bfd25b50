interface Props {
  skeletonSectionLayouts?: readonly { layout: string }[];
  isTabComponentVisible?: boolean;
}

export const GenreHomeSkeleton = (props: Props) => {
  void props;
  return null;
};
