/*
 * Pays what a player earns in one arena: a drawn reward and perhaps a milestone for a counted
 * victory, and a chest for an ended cycle. ArenaSyncManager calls PayVictory after it has raised
 * the victory counters, so the milestone lookup already includes the battle being paid. PayVictory
 * passes a reached checkpoint on to PayMilestone, and both return a copy of the battle's rewards
 * with the new ones filled in. HandleEndOfCycleRewards works apart from them and reports its
 * result with a signal.
 */
using Game.Analytics;
using Game.Completion;
using Game.LiveEvents;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Chances;
using Game.Saves;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Arena;

sealed class ArenaRewardsHandler(
    ArenaRules rules, ILocalPlayerProvider players, IChanceRewardDataManager chests, IPlayerSideQuestManager missions, ILiveEventsActionsNotifier liveEvents,
    ICompletionScreenPayloadCreator payloads, IProjectContextSignalBus signals, IAnalyticsManager analytics, ISaveGameService saves) : IArenaRewardsHandler
{
    public IRuzOriVictoryMilestonesProvider VictoryMilestonesData => rules.MilestonesOf(StartingTier);
    /// <summary>
    /// Read after the victory has been counted: while the third victory is being paid this is
    /// already 3, so a checkpoint at 3 is met by that battle.
    /// </summary>
    public int VictoriesTowardsMilestones => rules.CountsDays ? rules.Stats.CurrentDayVictories : rules.Stats.CurrentCycleVictories;

    /// The player's arena tier at the start of the weekly cycle. Calculated from the score that the server sends first, since a reward may be due before
    /// anything else is loaded.
    TierType StartingTier => rules.Tiers.GetCurrentTierForScore(rules.Manager.SessionInitModel?.CycleStartScore ?? 0)?.Type ?? TierType.Bronze1;

    public GrantedArenaRewards PayVictory(GrantedArenaRewards battleRewards, TierType tier, bool fillsBarrel)
    {
        if (players.LocalPlayer is not { } player) return battleRewards;
        using var _ = saves.BeginTransaction();
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountDefeatEnemiesInTheArena, 1));
        rules.CountVictory(liveEvents, tier);

        var medal = rules.DrawVictoryReward(tier);
        if (medal != null) player.CollectReward(medal, new(rules.BattleSource, details: $"{battleRewards.EventId}"));
        battleRewards = battleRewards with { MedalReward = medal };
        // A victory that doesn't fill the barrel leaves the day's count unchanged, so without this
        // check it could meet a checkpoint that was already paid at the same count.
        return fillsBarrel && VictoryMilestonesData.TryGetMilestoneCheckpoint(VictoriesTowardsMilestones) is { Reward: { } reward } milestone
            ? PayMilestone(battleRewards, milestone, reward, player)
            : battleRewards;
    }

    public void HandleEndOfCycleRewards(UncollectedRuzOriRewards rewardInfo)
    {
        if (players.LocalPlayer is not { } player || rewardInfo.reward is not { } reward || chests.ConvertToChanceReward(reward) is not { } chest) return;
        var drawn = chest.DrawRewards();
        player.CollectRewards(drawn, new("ArenaChest", details: $"{rewardInfo.cycleId}"));
        analytics.ReportArenaChestCollected(rewardInfo.tierType, chest.DisplayNameLocalized, rewardInfo.cycleId);
        // Comes last, when the rewards are already collected: the screen only shows them.
        SafeInvoker.Run(() => signals.Fire(new ShowCompletionScreenSignal(payloads.CreatePayloadForContainerRewards(chest, drawn))));
    }

    GrantedArenaRewards PayMilestone(GrantedArenaRewards battleRewards, MilestoneReward milestone, PlayerReward reward, IPlayer player)
    {
        var barrel = reward.IsChanceReward ? chests.ConvertToChanceReward(reward) : null;
        // A reward that doesn't turn into a chest is given itself, as a list of one, which is why
        // rewards[0] is enough for it below.
        var rewards = barrel?.DrawRewards() ?? [reward.CopyWithNewArtifact()];
        player.CollectRewards(rewards, new("ArenaBarrel", details: $"{battleRewards.EventId}"));
        missions.NotifyCountMission(new CountGenericMissionPayload(MissionType.CountOpenArenaBarrels, 1));
        rules.CountBarrel(missions);
        if (barrel == null) return battleRewards with { Milestone = milestone, PlainReward = rewards[0] };

        var all = VictoryMilestonesData.AllMilestones;
        // Milestones are numbered from 1 here: the first in the list has index 0 and is reported
        // as 1.
        analytics.ReportArenaBarrelCollected(StartingTier, barrel.AnalyticsName, all.IndexOf(milestone) + 1,
            VictoriesTowardsMilestones, isFinalMilestone: milestone == all[^1], $"{battleRewards.EventId}");
        return battleRewards with { Milestone = milestone, Barrel = new(barrel, rewards) };
    }
}
