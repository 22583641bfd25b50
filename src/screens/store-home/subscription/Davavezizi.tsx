import type { GenreHomeNavigation } from '#/models/store-home/navigation-record';

interface Props {
  screenName: string;
  genreHomeNavigation: GenreHomeNavigation;
  onPressGenre(genre: { title: string }): void;
}

export const Davavezizi = (props: Props) => {
  void props;
  return null;
};
