/*
 * Shows an agent's skills, its memories and, where the user may manage them, the server's shared
 * tables, as tabs of one page. The reads are made here and not in the tabs, so that a single
 * refresh reaches them and a change of tab keeps them. The skills tab also shows the first few
 * memories, which is why the memory section is drawn for two tabs. What appears depends on three
 * things worked out before the markup: whether the server can be asked, whether a first connection
 * is still awaited, and what has been read already.
 */
import { useState } from 'react';
import { AgentPageScreen } from '#/features/agents/components/agent-page-screen';
import { useAgentPage, useAgentPageParams } from '#/features/agents/model/use-agent-page';
import { useAgentMemories, useAgentSkills } from '#/features/agents/model/use-agent-records';
import { AgentMemories, MemoryRows } from '#/features/memories/components/agent-memories';
import { ReadSection } from '#/features/pages/components/read-section';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { useText } from '#/i18n/text-bundle';
import { Note } from '#/ui/blocks/cards';
import { Segmented } from '#/ui/blocks/controls';
import { Footnote, SectionLabel } from '#/ui/blocks/list';
import { useSharedTables } from '../model/use-shared-tables';
import { useSkillChanges } from '../model/use-skill-changes';
import { AgentSharedTables } from './agent-shared-tables';
import { AgentSkills, CreateSkillAction } from './agent-skills';

type Tab = 'skills' | 'memory' | 'tables';

const AWAY = {
  skills: 'mobile.agent.info.skills.reconnect',
  memory: 'mobile.agent.info.memories.reconnect',
  tables: 'mobile.agent.tables.reconnect',
} as const;

/** A few memories stand below the skills; all of them have a tab of their own. */
const SHOWN_MEMORIES = 3;

/** What an agent can do and what it knows, with the tables that it shares with others. */
export function AgentSkillsScreen() {
  const { t, format } = useText();
  const { agentId: id } = useAgentPageParams();
  const { serverId, obstacle, available } = useAgentPage();
  const agent = { id, serverId };
  const [tab, setTab] = useState<Tab>('skills');
  const records = useAgentSkills(agent, available);
  const { skills, manage } = records;
  // Works on the same records that the list below draws. The one result serves both the page,
  // which shows its error while the skills tab is open, and the rows.
  const changes = useSkillChanges(agent, records);
  const memories = useAgentMemories(agent, available);
  // The tab goes with the server, and its place stays empty.
  const { canManageSharedTables } = useServerChecksNow(serverId, 'canManageSharedTables');
  // The chosen tab alone is not enough, since the right can go while the tab is open. Then tab is
  // still 'tables', but the switch no longer offers it and no section is drawn; once the right is
  // back, so is the content.
  const showsTables = tab === 'tables' && canManageSharedTables;
  // Unlike skills and memories, the tables are asked for just while their tab shows. The refresh
  // below follows the same condition.
  const shared = useSharedTables(serverId, available && showsTables);
  // Decides both the button for a new skill and which footnote stands below the list, so that the
  // two agree.
  const canCreate = available && manage;
  // The memories need their selection as well. With the list there and the selection still
  // undefined, the section is given undefined data and counts as unread, so neither the rows nor
  // the number in the heading appear early. The page also keeps its own scrolling until both are
  // there.
  const isRead = memories.data !== undefined && memories.selection !== undefined;
  const memoryRead = { ...memories, data: isRead ? memories.data : undefined };
  // Until the first connection stands, placeholders do.
  const isAsked = available || obstacle === 'loading';
  // Content once read stays visible when the server goes away. Without a connection, and with
  // nothing read, even the tab switch is left out. Skills data of null counts as read: it leads to
  // the note that skills are unsupported.
  const hasContent = isAsked || isRead || skills.data !== undefined;

  return (
    <AgentPageScreen
      title={t('mobile.agentPage.skills.title')}
      texts={{ away: AWAY[tab] }}
      form={{ isBusy: false, error: tab === 'skills' ? changes.error : null }}
      // All memories scroll by themselves.
      scroll={tab !== 'memory' || !isRead}
      onRefresh={() =>
        Promise.all([skills.refetch(), memories.refetch(), showsTables && shared.tables.refetch()])
      }
      right={tab === 'skills' && canCreate && <CreateSkillAction agent={agent} />}
    >
      {hasContent && (
        <>
          <Segmented<Tab>
            items={[
              { key: 'skills', label: t('mobile.agent.info.skills.title') },
              { key: 'memory', label: t('mobile.agent.info.memories.title') },
              ...(canManageSharedTables
                ? [{ key: 'tables' as const, label: t('mobile.agent.tables.title') }]
                : []),
            ]}
            value={tab}
            onChange={setTab}
          />
          {tab === 'skills' && (
            <>
              <SectionLabel
                title={t('mobile.agentPage.skills.installed')}
                right={skills.data ? format.number(skills.data.length) : undefined}
              />
              <ReadSection
                read={skills}
                available={isAsked}
                failed="mobile.agent.info.skills.failed"
              >
                {(list) =>
                  list ? (
                    <AgentSkills
                      skills={list}
                      changes={changes}
                      manage={manage}
                      available={available}
                    />
                  ) : (
                    <Note tone="warn">{t('mobile.agent.info.skillsUnsupported')}</Note>
                  )
                }
              </ReadSection>
              {obstacle !== 'loading' && (
                <Footnote>
                  {t(
                    canCreate
                      ? 'mobile.agent.info.skillsAddOnComputer'
                      : 'mobile.agent.info.skillsManaged',
                  )}
                </Footnote>
              )}
              <SectionLabel
                title={t('mobile.agent.info.memories.title')}
                right={memoryRead.data && format.number(memoryRead.data.length)}
              />
            </>
          )}
          {tab !== 'tables' && (
            <ReadSection
              read={memoryRead}
              available={isAsked}
              failed="mobile.agent.info.memories.failed"
            >
              {(list) =>
                tab === 'memory' ? (
                  <AgentMemories agent={agent} available={available} records={memories} />
                ) : (
                  <MemoryRows
                    agent={agent}
                    memories={list}
                    inclusionById={memories.inclusionById}
                    limit={SHOWN_MEMORIES}
                  />
                )
              }
            </ReadSection>
          )}
          {showsTables && (
            <AgentSharedTables serverId={serverId} available={available} shared={shared} />
          )}
        </>
      )}
    </AgentPageScreen>
  );
}
