/*
 * First works on open quests by upgrading heroes and artifacts, then claims what is complete, so
 * that quests finished here pay out in the same visit. For each quest type the order is single
 * quests, the rest at once, sections, and then the next chapter. Passes come last, when the quests
 * have been claimed.
 */
using Game.Artifacts;
using Game.MiniEvents;
using Game.Missions;
using Game.Passes;

namespace Tests.Years;

/// Claims the rewards of all quests, also those of passes.
sealed class QuestsHabit : Habit
{
    /// <summary>
    /// Taken from the enum minus four exceptions, so a newly added quest type is claimed without a
    /// change here.
    /// </summary>
    static readonly SideQuestType[] questTypes = [.. Enum.GetValues<SideQuestType>().Where(type => type is not (SideQuestType.Lifetime or SideQuestType.Event or SideQuestType.Tournament or SideQuestType.Obsolete))];

    /// <summary>
    /// The level to which an accessory is raised in one go; pieces that have reached it are no
    /// longer candidates.
    /// </summary>
    const int JewelLevel = 8;

    public override int Order => 80;

    public override void Visit(Lord lord) => lord.Manor.Do(() =>
    {
        var (quests, claims) = (lord.Get<IPlayerSideQuestManager>(), lord.Get<MissionRewardClaimer>());
        FinishDay(lord, quests);
        FeedJewel(lord, quests);
        var events = lord.Get<IMiniEventsManager>().ActiveEventsViewModels.ToList();
        foreach (var type in questTypes)
        {
            // Claiming a quest can start the next one.
            for (var tries = 0; tries < 30 && quests.GetActiveSideQuests(type, []).Find(quest => quest.status == QuestStatus.Completed && claims.Claim(quest) != null) != null; tries++) { }
            // Find gives null for types without a running event.
            claims.ClaimAll(type, events.Find(running => running.Type == type));
            for (var section = 0; section < quests.GetProgressionSectionsCount(type); section++) claims.ClaimSection(section, type);
            claims.TryBeginNextChapter(type);
        }
        // Passes outside a current cycle are left out before they are asked for rewards.
        foreach (var pass in lord.Get<IReadOnlyList<IBattlePassManager>>().Where(pass => pass.IsCurrentCycleAvailable))
            if (pass.HasRewardsToCollect()) lord.Get<BattlePassRewardsCollectionHandler>().CollectAllEligibleRewards(pass.PassType);
    });

    /// The Path asks for accessory upgrades, and the worn ones may already have their maximum level.
    static void FeedJewel(Lord lord, IPlayerSideQuestManager quests)
    {
        var (operations, bag) = (lord.Get<ArtifactOperations>(), lord.Get<IPlayerArtifactsManager>().Artifacts.Values);
        // Without an open quest of these two kinds, nothing is spent. Otherwise the accessory that
        // is cheapest to bring to the target level is upgraded, one per visit; if none is below
        // that level, MinBy gives null and nothing happens.
        if (quests.GetActiveSideQuests(SideQuestType.ProgressionTemplate, []).Exists(quest => quest is
            { status: QuestStatus.InProgress, questID: MissionType.CountUpgradeAccessoryToLevel or MissionType.CountUnlockOrUpgradeSubStatsOnAccessories })
            && bag.Where(piece => piece.artifactType.IsOfSetType(ArtifactSetType.Accessories) && piece.level < JewelLevel).MinBy(piece => operations.UpgradeGoldCost(piece, JewelLevel)) is { } jewel)
            operations.Upgrade(jewel, JewelLevel);
    }

    /// Completes the remaining daily quests in the cheapest way: with a low-level hero and a cheap artifact.
    static void FinishDay(Lord lord, IPlayerSideQuestManager quests)
    {
        var (operations, bag) = (lord.Get<ArtifactOperations>(), lord.Get<IPlayerArtifactsManager>().Artifacts.Values);
        // The target value bounds the tries, as an upgrade may fail to count: a target of 3 allows
        // at most 3 per visit. The status is read again before each try, so the loop ends as soon
        // as the quest is complete. LastOrDefault picks from the weak end of the army, and the
        // cheapest artifact is chosen anew each time because its next level may cost more.
        foreach (var quest in quests.GetActiveSideQuests(SideQuestType.DailyTemplate, []))
            for (var tries = 0; tries < quest.targetValue && quest.status == QuestStatus.InProgress; tries++)
                if (quest.questID == MissionType.LevelUpHeroes && lord.Strongest.LastOrDefault(hero => hero is { Rank: 1, HasMoreLevels: true }) is { } beginner) HeroesHabit.GiveWeakest(lord, 1, beginner);
                else if (quest.questID == MissionType.AttemptUpgradeArtifact
                    && bag.Where(piece => piece.level < operations.GetMaxArtifactLevelForPlayerLevel()).MinBy(piece => operations.UpgradeGoldCost(piece, piece.level + 1)) is { } plain)
                    operations.Upgrade(plain, plain.level + 1);
    }
}
