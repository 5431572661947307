/*
 * Turns points into claimable rewards and tracks which were taken. PersistEligibleRewards stores
 * the rewards of reached levels in the current cycle's saved records; it must run after a change
 * of points or track, because GetRewardState and RewardsReadyToCollect depend on those records.
 * RewardOf works from the definition instead, for rewards not stored yet. MarkRewardsCollected
 * raises the taken counts, which also lower the score once the final level's premium reward is
 * taken.
 */
using Game.Rewards;

namespace Game.Passes;

/// The part that manages the rewards of a pass's levels.
public sealed partial class BattlePassManager
{
    public (PlayerReward? Reward, RewardState State, int Count) GetRewardState(BattlePassLevelDefinition level, BattlePassTierRewardType track)
    {
        // The final level skips the score check: taking its premium reward lowers the score below
        // its MinScore, while other rewards of it may still be waiting.
        if (CurrentCycleProgress is not { } progress || CalculatedCycleScore < level.MinScore && !level.IsFinalTier || !SubscriptionState.IsEligible(track)
            || !progress.perLevelData.TryGetValue(level.Level, out var record)) return (RewardOf(level, track), RewardState.NotEligible, 0);
        var count = record.GetRemainingCollections(track);
        var isOpen = !level.IsFinalTier || count > 0;             // after collecting its reward, the repeating final level must be reached again
        return (record.TryGetValidEligibleReward(track)
            ?? RewardOf(level, track), !isOpen ? RewardState.NotEligible : count > 0 ? RewardState.ReadyToCollect : RewardState.Collected, count);
    }

    public bool HasRewardsToCollect() => RewardsReadyToCollect(SubscriptionState.ToRewardTypes()).Any();
    /// <summary>
    /// Counts pairs of level and track, so a final level reached three times adds only one per
    /// track.
    /// </summary>
    public int CountRewardsReadyToCollect() => RewardsReadyToCollect(SubscriptionState.ToRewardTypes()).Count();

    public bool HasMatchingFutureRewards(Predicate<PlayerReward> rewardPredicate, bool limitToAlreadyEligibleRewards, bool shouldSearchAllSupportedRewardTracks)
    {
        var tracks = shouldSearchAllSupportedRewardTracks ? SupportedRewardTypes : SubscriptionState.ToRewardTypes();
        return (limitToAlreadyEligibleRewards ? RewardsReadyToCollect(tracks) : RewardsNotTaken(tracks)).Any(reward => rewardPredicate(reward));
    }

    /// <summary>
    /// Each pair counts as one collection. Levels without a saved record are ignored.
    /// </summary>
    public void MarkRewardsCollected(IEnumerable<(BattlePassTierRewardType Track, int Level)> taken)
    {
        using (saves.BeginTransaction())
            foreach (var (track, level) in taken) CurrentCycleProgress?.perLevelData.GetValueOrDefault(level)?.MarkRewardAsCollected(track);
        NotifyChanged();
    }

    /// The reward for a level of the pass on this track. Null if there is none. On paid tracks, artifacts belong to a set that changes with each season of
    /// the pass.
    PlayerReward? RewardOf(BattlePassLevelDefinition level, BattlePassTierRewardType track)
    {
        // The sticker pack takes precedence even if the level defines no free reward.
        if (track == BattlePassTierRewardType.FreeTier && level.StickerPackInSeason is { } pack && albums.OpenAlbum is { } album)
            return PlayerReward.PlayerStickerPackReward(album.AlbumId, pack);
        if (level.TryGetReward(track) is not { } reward) return null;
        if (track == BattlePassTierRewardType.FreeTier || !reward.IsArtifactReward
            || config.GetRotatingArtifactSetId(GetCycleNumber()) is not { } set || set == reward.itemId) return reward;
        // The definition's reward object is shared, so the set is changed on a copy; otherwise it
        // would stick for later cycles.
        var rotated = reward.GetCopy();
        rotated.itemId = set;
        return rotated;
    }

    IEnumerable<PlayerReward> RewardsReadyToCollect(IReadOnlyList<BattlePassTierRewardType> tracks) =>
        from level in CurrentCycleProgress?.perLevelData.Values.AsEnumerable() ?? []
        from track in tracks
        where level.CanCollect(track) && level.TryGetValidEligibleReward(track) != null
        select level.TryGetValidEligibleReward(track);

    /// <summary>
    /// Covers regular levels only, reached or not, and takes rewards from the current definition
    /// rather than the saved records.
    /// </summary>
    IEnumerable<PlayerReward> RewardsNotTaken(IReadOnlyList<BattlePassTierRewardType> tracks) => CurrentCycleProgress is not { } progress ? [] :
        from level in Progression.LevelDefinitions
        from track in tracks
        where progress.perLevelData.GetValueOrDefault(level.Level)?.GetTimesCollected(track) is null or 0
        let reward = RewardOf(level, track)
        where reward != null
        select reward;

    /// Stores the rewards of reached levels, so that later changes of the definition don't affect them.
    void PersistEligibleRewards(BattlePassRunningCycleData progress)
    {
        var reached = GetCurrentLevel().Level;
        foreach (var level in Progression.LevelDefinitions.TakeWhile(level => level.Level <= reached)) MarkEligibleRewards(level, times: 1);

        // Uses the total number of points, including those already spent on the repeating final level.
        var last = Progression.LastNonRepeatingTier;
        // With a last level from 900 to 1000 points, 1250 points give (1250 - 900) / 100 = 3
        // times, and 999 give none.
        if (last.PointsForNextLevel > 0 && (progress.totalPointsGained - last.MinScore) / last.PointsForNextLevel is >= 1 and var times)
            MarkEligibleRewards(Progression.RepeatingFinalLevel, times);

        void MarkEligibleRewards(BattlePassLevelDefinition level, int times)
        {
            var record = progress.GetLevelProgressData(level.Level);
            // Sets the count instead of adding to it, so repeated calls grant nothing extra. An
            // already stored reward wins over the definition, and a newly bought track gets its
            // rewards filled in here.
            record.SetEligibleRewards(times,
                track => progress.subscriptionState.IsEligible(track) ? record.TryGetValidEligibleReward(track) ?? RewardOf(level, track) : null);
        }
    }
}
