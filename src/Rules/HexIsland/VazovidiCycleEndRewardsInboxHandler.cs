/*
 * Turns what the player left uncollected in an ending island cycle into one claimable inbox
 * message. VazovidiCycleEndedSignal starts SendRemainingRewards, which joins the tile rewards from
 * PrizesLeft with the star rewards from StarPrizesLeft. Both read the manager's current map and
 * progress, so the signal must be fired before these and the cycle index are reset.
 */
using Game.Campaign;
using Game.Inbox;
using Game.Players;
using Game.Rewards;
using Infrastructure.Clocks;
using Infrastructure.Localization;
using Infrastructure.Signals;

namespace Game.HexIsland;

/// When a cycle of the Mystery Island ends, sends all available but uncollected rewards of its tiles and stars as messages.
public sealed class VazovidiCycleEndRewardsInboxHandler(
    IVazovidiManager island, IslandStarRewardsConfig stars, IRewardsMutator mutator, ILocalPlayerProvider players, ITimeProvider clock,
        IProjectContextSignalBus signals)
    : SignalListenerBase
{
    public override void Initialize() => listening.To<VazovidiCycleEndedSignal>(signals, _ => SendRemainingRewards());

    void SendRemainingRewards()
    {
        List<PlayerReward> left = [.. PrizesLeft(), .. SagaDifficultyExtensions.VazovidiDifficulties.SelectMany(StarPrizesLeft)];
        if (left.Count == 0) return;
        var player = players.LocalPlayer!;
        // The key carries the cycle's end, or its start while the end is 0.
        player.AddMessageToCache(
            new(player.NextMessageKey($"vazovidi_cycle_rewards_{(island.CurrentCycleEnd == 0 ? island.CurrentCycleStart : island.CurrentCycleEnd)}"))
            {
                displayText = "Inbox.Message.VazovidiCycleRewards.Title".Translate(),
                infoPath = "Inbox.Message.VazovidiCycleRewards.Body".Translate(("cycleNum", island.CurrCycleData.analyticsName)),
                type = ArenaMessage.Types.ClaimableAnnouncement,
                time = clock.Now.toRoundedTimestamp(),
                rewards = [.. mutator.MutateRewards(left, allowArtifactsToExceedLimit: true)],
            }, increaseActionCounter: true);
    }

    /// <summary>
    /// Completed tiles are left out by isTileReplayable: false, and so is a difficulty without
    /// saved tiles. The copies keep the message's rewards apart from the map's configuration.
    /// </summary>
    IEnumerable<PlayerReward> PrizesLeft() =>
        from tile in island.CurrentMap.RewardTiles
        from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
        where island.IsTileAvailable(tile.Position, difficulty, isTileReplayable: false)
        select tile.RewardPerDifficulty[difficulty]?.GetCopy() into prize
        where prize != null
        select prize;

    IEnumerable<PlayerReward> StarPrizesLeft(SagaDifficulty difficulty)
    {
        var (record, length) = (island.GetProgressCollectionData(difficulty), stars.totalStarsPerTier);
        var prizes = stars.GetRewards(difficulty, record.tier);
        // With 30 stars per tier and 3 prizes, the thresholds are 10, 20 and 30. At tier 1, 52
        // stars leave 22, enough for the first two. A missing mark counts as uncollected. A length
        // of 0 is excluded, since every threshold would then be 0.
        return from prize in prizes.Index()
               where length >= 1 && !record.starsRewardsCollectionState.ElementAtOrDefault(prize.Index)
                   && record.starsCollected - length * record.tier >= length * (prize.Index + 1) / prizes.Count
               select prize.Item.GetCopy();
    }
}
