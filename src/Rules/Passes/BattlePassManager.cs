using Game.Analytics;
using Game.Campaign;
using Game.Missions;
using Game.Players;
using Game.Saves;
using Game.Stickers;
using Infrastructure.Clocks;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.Passes;

/// Manages the battle pass or one of the other passes: its levels and the player's points. Other files contain the tracks, the rewards, and the parts for
/// quests and offers. All state is part of the saved data.
public sealed partial class BattlePassManager(
    PassType passType, PassConfigurationsHolder passes, IReadOnlyList<BattlePassLifecycleManager> lifecycles, IReadOnlyList<PassMissionsHelper> missions,
    BattlePassPurchasePremiumSourceTracker sources, ILocalPlayerProvider players,
    IPlayerSideQuestManager quests, IUnlockConditionsManager unlocks, ISaveGameService saves,
    IStickerAlbumManager albums, IAnalyticsManager analytics, ITimeProvider clock, IProjectContextSignalBus signals) : SignalListenerBase, IBattlePassManager
{
    readonly PassPrimaryConfigObject config = passes.GetPassConfiguration(passType);
    readonly BattlePassLifecycleManager lifecycle = lifecycles.FindByType(passType);
    readonly PassMissionsHelper missions = missions.FindByType(passType);
    readonly BattlePassDataChangedSignal changed = new(passType);

    public PassType PassType => passType;
    public bool IsFeatureAvailable => lifecycle.IsFeatureAvailable;
    public string? UnlockFeatureText => unlocks.LockedFeatureTooltipText(passType.ToUnlockItemType());
    public bool IsCurrentCycleAvailable => IsFeatureAvailable && lifecycle.IsCurrentCycleRunning;
    public int GetCycleNumber() => Data?.currentCycleNumber ?? 0;
    public (long Start, long End) GetCycleStartEndTimes() => (Data?.currentCycleStart ?? 0, Data?.currentCycleEnd ?? 0);
    public long GetSecondsToCurrentCycleEnd() => IsCurrentCycleAvailable ? GetCycleStartEndTimes().End.LocalSecondsUntilTimestamp(clock) : 0;
    public long GetSecondsToNextCycleStart() => IsCurrentCycleAvailable ? 0 : GetCycleStartEndTimes().Start.LocalSecondsUntilTimestamp(clock);

    public BattlePassCycleDefinition CurrentCycleDefinition => config.DefinitionOf(CurrentCycleProgress);
    public BattlePassRunningCycleData? CurrentCycleProgress => Data?.CurrentCycle;

    public int CalculatedCycleScore => CurrentCycleProgress is { } progress ? Math.Max(0, progress.totalPointsGained - PointsToSubtract(progress)) : 0;
    public BattlePassLevelDefinition GetCurrentLevel() => Progression.GetLevelForScore(CalculatedCycleScore);
    public (bool IsFinal, string Text) GetNextTierInfo() => GetNextTierInfoByLevel(GetCurrentLevel());
    public (bool IsFinal, string Text) GetNextTierInfoByLevel(BattlePassLevelDefinition level) =>
        level.Level < Progression.LastNonRepeatingTier.Level ? (false, $"{level.Level + 1}") : (true, Wording.GameConsts.Pass.FINAL_TIER_DISPLAY_STRING ?? "");
    public SeasonInitialBonusConfig? ConfiguredInitialSeasonBonuses
        => config.InitialBonusConfigs.FirstOrDefault(bonus => bonus.SeasonNumber == GetCycleNumber());

    public bool DidSeeCurrentCycle() => CurrentCycleProgress?.didVisit != false;
    public bool ShouldShowAnnouncement => IsCurrentCycleAvailable && CurrentCycleProgress is { didShowAnnouncement: false };

    PassSaveData? Data => players.LocalPlayer?.data.GetPassSaveData(passType);
    BattlePassProgressionDefinition Progression => CurrentCycleDefinition.ProgressionConfig;

    public override void Initialize() => listening.To<BattlePassCurrentCycleReadySignal>(signals, ready =>
    {
        if (ready.PassType != passType) return;
        analytics.ReportPremiumPass(passType, SubscriptionState);
        GiveSeasonBonuses();
    });

    /// Adds points to the pass in its current season. Does nothing if no season is running.
    public void AddBattlePassPoints(int points)
    {
        if (CurrentCycleProgress is not { } progress) return;
        using (saves.BeginTransaction())
        {
            var before = GetCurrentLevel();
            progress.totalPointsGained = Math.Max(0, progress.totalPointsGained + points);
            PersistEligibleRewards(progress);
            ReportTierUps(before, GetCurrentLevel());
        }
        NotifyChanged();
    }

    public bool MarkCurrentCycleAsVisited()
    {
        MarkCurrentCycleAsAnnounced();
        if (CurrentCycleProgress is not { didVisit: false } progress) return false;
        progress.didVisit = true;
        NotifyChanged();
        return true;
    }

    public void MarkCurrentCycleAsAnnounced()
    {
        if (CurrentCycleProgress is { } progress) progress.didShowAnnouncement = true;
        else VududuzLogger.LogReportedErrorOnce($"The {passType} was shown without a cycle", $"{nameof(BattlePassManager)}.{passType}");
    }

    /// The points spent on the repeating final level. Collecting its reward, even if only on the free track, resets the progress towards it.
    int PointsToSubtract(BattlePassRunningCycleData progress) => Progression.LastNonRepeatingTier.PointsForNextLevel
        * (progress.perLevelData.GetValueOrDefault(Progression.RepeatingFinalLevel.Level)?.GetTimesCollected(BattlePassTierRewardType.PremiumTier) ?? 0);

    /// Gives the bonus with which this pass begins in some seasons: the points for its first levels, and sometimes the premium track. Called at every start,
    /// so it only adds what is missing.
    void GiveSeasonBonuses()
    {
        if (CurrentCycleProgress is not { } progress || ConfiguredInitialSeasonBonuses is not { } bonus) return;
        var score = Progression.LevelDefinitions.ElementAtOrDefault(bonus.TiersToSkip)?.MinScore ?? 0;
        if (score > progress.totalPointsGained) AddBattlePassPoints(score - progress.totalPointsGained);
        if (!bonus.PremiumGiveaway || IsPremiumPassOrHigher) return;
        sources[passType] = Wording.GameConsts.Pass.Analytics.PremiumPassSources.SEASON_BONUS;
        CollectPass(isElite: false);
    }

    /// Notifies listeners that the pass has changed. An exception in one must not stop the caller, who marks rewards as collected before giving them.
    void NotifyChanged() => SafeInvoker.Run(() => signals.TryFire(changed));

    void ReportTierUps(BattlePassLevelDefinition before, BattlePassLevelDefinition after)
    {
        if (before.IsFinalTier) return;
        for (var tier = before.Level + 1; tier <= Math.Min(after.Level, Progression.LastNonRepeatingTier.Level); tier++) Report(tier);
        if (after.IsFinalTier) Report(Wording.GameConsts.Pass.Analytics.FINAL_TIER_NUMBER);

        void Report(int tier) => analytics.ReportPassTierUp(passType, GetCycleNumber(), tier, missions.GetDayAndWeekOfCycle());
    }
}
