/*
 * Decides whether a quest's victory condition is met, and returns that verdict with the present
 * count and the target. DidCompleteCondition is the entry: conditions of type
 * InternalQuestProgress are measured by action counters, while the others go to LookAt, which
 * reads the player's present data or the local arena record. The class keeps no progress of its
 * own, so each call computes the result anew.
 */
using Game.Characters;
using Game.Identity;
using Game.Players;
using Infrastructure.Logging;

namespace Game.Missions;

/// Checks whether the player meets the condition for completing a quest, and how far he has come.
public sealed class QuestManager(IPlayerActionsCountManager actionsCountManager, ILocalArenaPlayerProvider arenaPlayers)
{
    /// <summary>
    /// The quest and the counter subdivision matter only for InternalQuestProgress; other condition
    /// types ignore them.
    /// </summary>
    public (bool DidComplete, int Count, int Target) DidCompleteCondition(
        QuestVictoryCondition condition, IPlayer player, SideQuest? sideQuestToCheck = null, string? counterSubdivisionId = null)
    {
        if (condition.conditionType != VictoryConditionType.InternalQuestProgress) return LookAt(player, condition);
        var count = sideQuestToCheck is { } quest ? actionsCountManager.GetActionCount(quest.questID, quest.type, counterSubdivisionId) : 0;
        // The null check is needed for targets of 0 or less: without a quest the count is 0, and 0
        // >= 0 would otherwise complete the condition.
        return (sideQuestToCheck is not null && count >= condition.variableData1, count, condition.variableData1);
    }

    /// Checks a condition of a story quest about the player's current state, such as the number of his heroes. Count is the present number, Target the
    /// required one.
    (bool DidComplete, int Count, int Target) LookAt(IPlayer player, QuestVictoryCondition condition)
    {
        // What variableData2 means depends on the condition type: DefeatEnemies casts it to a
        // faction, while RescueAllies and DefeatSpecificEnemy use it as a hero's id.
        var (target, hero) = (condition.variableData1, condition.expectedPartyMember);
        // ArenaBattle and LevelUpHero fall through to the shared unmet case when there is no arena
        // record or the hero isn't owned. Gold is capped before the cast, so that a huge amount
        // can't overflow into a negative count. Conditions that go through ToResult keep a count
        // of 0 even when they are met.
        return condition.conditionType switch
        {
            VictoryConditionType.PartyMember => ToResult(player.HasCharacterInArmy(hero)),
            VictoryConditionType.PartyHealed => ToResult(player.isFullyHealed),
            VictoryConditionType.ArenaBattle when arenaPlayers.LocalArenaPlayer is { } record => Reached(record.victories),
            VictoryConditionType.ArmySize => Reached(player.AllCharacters.Count),
            VictoryConditionType.DefeatEnemies => Reached(
                player.data.knownHeroes.Where(known => FactionOf(known.id) == (CharacterFaction)condition.variableData2).Sum(known => known.defeatedCount)),
            VictoryConditionType.CollectGold => Reached((int)Math.Min(player.gold, int.MaxValue)),
            VictoryConditionType.CompleteMainQuests => Reached(player.data.playerQuestsProgress.Count(progress => progress.status == QuestStatus.Claimed)),
            VictoryConditionType.KnownHeroes => Reached(player.statsKnownHeroes),
            VictoryConditionType.RescueAllies => Reached(FindKnownHero(condition.variableData2)?.rescuedCount ?? 0),
            VictoryConditionType.DefeatSpecificEnemy => Reached(FindKnownHero(condition.variableData2)?.defeatedCount ?? 0),
            VictoryConditionType.MainHeroRankUp => ToResult(player.GetCharacterBySerialId(1)?.Rank >= target),
            VictoryConditionType.LevelUpHero when player.AllCharacters.FirstOrDefault(owned => owned.BaseId == hero) is { } owned => Reached(owned.Level),
            VictoryConditionType.CompleteOtherQuest => player.GetQuestProgress(target).DidComplete ? (true, 1, target) : (false, 0, target),
            VictoryConditionType.BookReveal => ToResult(IsRevealed()),

            VictoryConditionType.ArenaBattle or VictoryConditionType.InviteFriends or VictoryConditionType.LevelUpHero
                or VictoryConditionType.Visit or VictoryConditionType.ClearTile or VictoryConditionType.InternalDefeatFactionWithHero
                or VictoryConditionType.DefeatFactionEnemies or VictoryConditionType.DefeatSpecificEnemyCountFromZero => (false, 0, target),
            _ => ReportUnsupported(),
        };

        (bool, int, int) Reached(int count) => (count >= target, count, target);
        (bool, int, int) ToResult(bool didComplete) => (didComplete, 0, target);
        // Null if the hero isn't known yet, which callers turn into a count of 0.
        KnownHeroData? FindKnownHero(int baseId) => player.data.knownHeroes.Find(known => known.id == baseId);

        bool IsRevealed()
        {
            if (condition.variableData2 is not (0 or 1))
                VududuzLogger.LogWarning($"Side quest BookReveal: unknown variable data 2 type {condition.variableData2}");
            return target < 1;
        }

        (bool, int, int) ReportUnsupported()
        {
            // Reached by types that have no case above, so a new condition type stays unmet until
            // it gets one.
            VududuzLogger.LogWarning($"Unsupported victory condition: {condition.conditionType}");
            return (false, 0, target);
        }
    }

    static CharacterFaction FactionOf(int baseId) => StaticData.DataLoader.GetCharactersBaseDataByID(baseId).faction;
}
