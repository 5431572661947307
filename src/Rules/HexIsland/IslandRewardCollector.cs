/*
 * Pays out the prizes that lie on tiles without a battle. Take checks that the tile may be
 * collected, marks it as completed, turns the prize into concrete rewards and gives them to the
 * local player. Chests and single rewards then take separate paths, with different sources.
 */
using Game.Analytics;
using Game.Battles.Map;
using Game.Completion;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Progressive;
using Game.Saves;
using Infrastructure.Logging;
using Infrastructure.Signals;

namespace Game.HexIsland;

/// Collects the rewards on the tiles of the Mystery Island.
public sealed class IslandRewardCollector(
    IVazovidiManager island, IVazovidiDifficultyHolder shown, IRewardsMutator mutator,
    IProgressiveRewardsManager vaults, ICompletionScreenPayloadCreator payloads,
    ILocalPlayerProvider players, ISaveGameService saves, IAnalyticsManager analytics, IProjectContextSignalBus signals)
{
    static readonly GameSource tileSource = new("VazovidiRewardTile"), vaultSource = new("VazovidiVault");

    /// <summary>
    /// Depends on the difficulty shown at this moment. Null if the map has no such tile, or the
    /// tile no prize on this difficulty.
    /// </summary>
    public PlayerReward? PrizeAt(GridPosition place) => island.CurrentMap.GetTileData(place)?.RewardPerDifficulty[shown.Difficulty];

    /// Collects the reward on this tile of the Mystery Island and returns what the player got. Empty if the tile isn't available. Chests are shown on their
    /// own screen.
    public IReadOnlyList<PlayerReward> Take(GridPosition place)
    {
        // Checked before the transaction begins, so a refused call completes no tile.
        if (!island.IsCycleValid() || PrizeAt(place) is not { } prize || !island.IsTileAvailable(place, isTileReplayable: false)) return [];
        using var transaction = saves.BeginTransaction();
        // Gives no star, in keeping with IslandValidator, which counts only tiles with battles.
        island.CompleteTile(place, shown.Difficulty, doesCountForProgress: false);
        var grantedRewards = mutator.MutateReward(prize, allowArtifactsToExceedLimit: true);
        if (prize.IsProgressiveReward && vaults.GetRewardDefinition(prize.itemId) is { } vault)
        {
            players.LocalPlayer!.CollectRewards(grantedRewards, vaultSource);
            SafeInvoker.Run(() => signals.TryFire(new ShowCompletionScreenSignal(payloads.CreatePayloadForContainerRewards(vault, grantedRewards))));
            analytics.ReportCollectVazovidiChest(island.CurrCycleData.analyticsName, shown.Difficulty, vault);
            return grantedRewards;
        }
        if (grantedRewards.Count != 1) VududuzLogger.LogReportedError((grantedRewards.Count > 1
            ? "Vazovidi does not support rewards that mutate into multiple rewards, giving first mutation only!"
            : "Vazovidi error mutating the reward, giving the original reward!") + $" (position: {place}, difficulty: {shown.Difficulty})");
        // Exactly one reward is given here: the first of several, or a copy of the prize itself if
        // the mutation gave none.
        var one = grantedRewards.FirstOrDefault() ?? prize.GetCopy();
        players.LocalPlayer!.CollectReward(one, tileSource);
        return [one];
    }
}
