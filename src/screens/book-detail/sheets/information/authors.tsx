/*
 * Shows a book's authors in two ways: a compact line of names grouped by role, and a profile list
 * with a coloured circle for each entry. Both look up the role text through the same helper, where
 * an empty text stands for a role without one. The author list may name one person several times,
 * so entries are not merged by name.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ResourceAuthor } from '#/api/resource-book';
import { getRandomIconThemeColorKeys } from '#/base/colour';
import { type AuthorRole, AuthorRoleText } from '#/ui/book/author-roles';
import { FontWeight } from '#/ui/primitives/font-style';
import { ThemedText } from '#/ui/primitives/ThemedText';
import { ThemedView } from '#/ui/primitives/ThemedView';
import { VerticalLine } from '#/ui/primitives/VerticalLine';
import { VizeDezoz } from '#/ui/theme/colours';
import { IconThemeColor } from '#/ui/theme/extra-colours';
import { IntroTitle } from '../../sections/introduction/IntroTitle';
import { IntroText } from './lines';

interface Props {
  authors: readonly ResourceAuthor[];
}

/**
 * The cast only satisfies the type checker. A role missing from the table gives `undefined`, which
 * becomes ''.
 */
const getRoleText = ({ role }: ResourceAuthor) => AuthorRoleText[role as AuthorRole] ?? '';

export function IntroAuthor({ authors }: Props) {
  // A `Map` keeps the order in which keys were first set, so groups follow the first author of
  // each role. Authors A (role X), B (role Y) and C (role X) become "A, C X" and "B Y".
  const namesByRole = new Map<string, string[]>();
  for (const author of authors) {
    const role = getRoleText(author);
    namesByRole.set(role, [...(namesByRole.get(role) ?? []), author.name]);
  }
  // Each group starts with a line, since it isn't known in advance which group will wrap to a new
  // row. The negative left margin moves the start of every row out of the clipped area. Trimming
  // removes the space left behind by an empty role.
  return (
    <View style={styles.clip}>
      <View style={styles.groups}>
        {[...namesByRole].map(([role, names]) => (
          <View key={role} style={styles.group}>
            <VerticalLine themeColor={VizeDezoz.grey400} style={styles.line} />
            <View style={styles.names}>
              <IntroText>{`${names.join(', ')} ${role}`.trim()}</IntroText>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

export function ProfileSection({ authors }: Props) {
  // The initialiser runs only on mounting, so the colours stay put when the component renders
  // again. There is one colour for each author of that first render, and the lookup by index
  // relies on the count not growing.
  const [colours] = useState(() => getRandomIconThemeColorKeys(authors.length));
  // Spreading the name splits it by code points, so a first character made of two UTF-16 units
  // stays whole. The role is shown only if there are several authors and it has a text.
  return (
    <View>
      <IntroTitle title="작가" />
      <View style={styles.profiles}>
        {authors.map((author, index) => (
          // One person may be listed with several roles.
          <View key={index} style={styles.profile}>
            <ThemedView themeColor={IconThemeColor[colours[index]!]} style={styles.avatar}>
              <ThemedText aria-hidden themeColor={VizeDezoz.white} style={styles.initial}>
                {[...author.name].slice(0, 1).join('').toUpperCase()}
              </ThemedText>
            </ThemedView>
            <View style={styles.person}>
              <ThemedText themeColor={VizeDezoz.fillPrimary} numberOfLines={2} style={styles.name}>
                {author.name}
              </ThemedText>
              {authors.length > 1 && getRoleText(author) !== '' && <IntroText>{getRoleText(author)}</IntroText>}
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The avatar's radius is half its side of 70, which makes it a circle.
 */
const styles = StyleSheet.create({
  // Cuts off the line before the first group of each row.
  clip: { overflow: 'hidden' },
  groups: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4, marginLeft: -13 },
  group: { flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  line: { height: 10, marginHorizontal: 6 },
  names: { flexShrink: 1 },
  profiles: { gap: 16, paddingTop: 4 },
  profile: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  avatar: { width: 70, height: 70, borderRadius: 35, alignItems: 'center', justifyContent: 'center' },
  initial: { fontSize: 28, fontWeight: FontWeight.Medium, lineHeight: 34 },
  person: { flex: 1, gap: 4 },
  name: { fontSize: 15, fontWeight: FontWeight.Medium, lineHeight: 20 },
});
