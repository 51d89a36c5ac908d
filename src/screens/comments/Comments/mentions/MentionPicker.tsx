import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { MENTION_TABS, MENTION_TYPE_KEYS } from '@/state/comments/comment';
import { TAG_DATA_TYPES } from '@/state/comments/constants';
import { brandMentions, userMentions } from '@/state/comments/mentions';
import { COLORS } from '@/theme/colors';
import { createStyles, setTheme } from '@/theme/theme';
import { Divider } from '@/ui/Divider/Divider';
import { SemiBoldText } from '@/ui/Text/Text';
import type { OnAddMention } from '../composer/hooks';
import { BODY_HEIGHT } from '../layout';
import { MentionResults } from './MentionResults';

const LISTS = {
  [MENTION_TYPE_KEYS.MENTION_USER_LIST]: { slice: userMentions, dataType: TAG_DATA_TYPES.user },
  [MENTION_TYPE_KEYS.MENTION_BRAND_LIST]: { slice: brandMentions, dataType: TAG_DATA_TYPES.brand },
};

type TabProps = { title: string; isActive: boolean; onPress: () => void };

function MentionTab({ title, isActive, onPress }: TabProps) {
  const styles = useStyles();
  return (
    <Pressable role="tab" aria-selected={isActive} onPress={onPress} style={styles.tab}>
      <View style={[styles.pill, isActive && styles.activePill]}>
        <SemiBoldText style={[styles.title, !isActive && styles.inactiveTitle]}>
          {title}
        </SemiBoldText>
      </View>
    </Pressable>
  );
}

type Props = {
  mentionQuery: string;
  /** The composer's whole text: every edit searches anew. */
  draft: string;
  onAddMention: OnAddMention;
};

/** The people and brands that fit the "@" word being typed. */
export function MentionPicker({ mentionQuery, draft, onAddMention }: Props) {
  const styles = useStyles();
  const [activeKey, setActiveKey] = useState<keyof typeof LISTS>(MENTION_TABS[0].key);
  return (
    <View style={styles.picker}>
      <Divider />
      <View role="tablist" style={styles.tabs}>
        {MENTION_TABS.map(({ key, title }) => (
          <MentionTab
            key={key}
            title={title}
            isActive={key === activeKey}
            onPress={() => setActiveKey(key)}
          />
        ))}
      </View>
      <Divider />
      <MentionResults
        key={`${activeKey} ${draft}`}
        {...LISTS[activeKey]}
        query={mentionQuery.slice(1)}
        onAddMention={onAddMention}
      />
    </View>
  );
}

const useStyles = createStyles({
  picker: { flexShrink: 1, height: BODY_HEIGHT },
  tabs: { flexDirection: 'row', height: 40 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  pill: { alignItems: 'center', justifyContent: 'center', width: 80, height: 32, borderRadius: 16 },
  activePill: { backgroundColor: setTheme(COLORS.grey2, COLORS.grey15) },
  title: { fontSize: 11, letterSpacing: 0.5, textTransform: 'uppercase' },
  inactiveTitle: { color: setTheme(COLORS.grey6, COLORS.dimmedText) },
});
