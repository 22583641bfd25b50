/** The store's names for the roles of a book's authors. */
export const AuthorRole = {
  Adapter: 'adapter',
  Author: 'author',
  StoryWriter: 'story_writer',
  Translator: 'translator',
  Illustrator: 'illustrator',
  OriginalAuthor: 'original_author',
  Photo: 'author_photo',
  Planner: 'planner',
  BiblioIntro: 'bibliographical_introduction',
  Compiler: 'compiler',
  Commentator: 'commentator',
  Editor: 'editor',
  Supervisor: 'supervise',
  Performer: 'performer',
  OriginalIllustrator: 'original_illustrator',
} as const;
/**
 * Union of the values, not of the keys, and the two can differ: `Photo` stands for 'author_photo'.
 */
export type AuthorRole = (typeof AuthorRole)[keyof typeof AuthorRole];

/**
 * Looked up by the role's value, so the text of `Supervisor` is under `supervise`. The `Record`
 * type requires a text for each role, so a role added without one does not compile.
 */
export const AuthorRoleText: Record<AuthorRole, string> = {
  adapter: '각색',
  author: '저자',
  story_writer: '글',
  translator: '번역',
  illustrator: '그림',
  original_author: '원작',
  author_photo: '사진',
  planner: '기획',
  bibliographical_introduction: '해제',
  compiler: '엮음',
  commentator: '해설',
  editor: '편집',
  supervise: '감수',
  performer: '연주자',
  original_illustrator: '원화',
};
