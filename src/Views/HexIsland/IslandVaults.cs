/*
 * Works out once, in the constructor, which tiles hold vaults and what those vaults give on each
 * difficulty; the lookups afterwards only read the two dictionaries. The tiles are chosen by their
 * reward on Normal, then the same tiles are read again for each difficulty. FindDefinition turns
 * the first progressive reward among them into a definition, and the smallest and largest amounts
 * become the range for the dialog. Missing data is logged and skipped or replaced by a fallback.
 */
using Game.Campaign;
using Game.Rewards;
using Game.Rewards.Chests;
using Game.Rewards.Progressive;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.HexIsland;

/// The vaults of the Mystery Island on each difficulty. A vault is a chest that gives its contents bit by bit.
public sealed class IslandVaults
{
    const string CONTEXT = "InitCycleStateIfNeeded";
    const string FALLBACK = "Defaulting to the first progressive reward tile in the progressive rewards manager.";

    readonly Dictionary<SagaDifficulty, ShowProgressiveRewardDialogSignal> contents = [];
    readonly Dictionary<SagaDifficulty, ProgressiveRewardDefinition> kinds = [];

    public IslandVaults(VazovidiMapData map, IProgressiveRewardsManager manager)
    {
        // PrizeOn reports a reward tile that has no reward on Normal, and the tile is then left
        // out for the other difficulties too.
        Tiles = [.. map.RewardTiles.Where(tile => PrizeOn(tile, SagaDifficulty.Normal) is { IsProgressiveReward: true })];
        foreach (var difficulty in SagaDifficultyExtensions.VazovidiDifficulties)
        {
            PlayerReward[] prizes = [.. Tiles.Select(tile => PrizeOn(tile, difficulty)).OfType<PlayerReward>()];
            // Without any definition, this difficulty gets no entry in either dictionary, so both
            // lookups return null for it.
            if (FindDefinition(prizes.FirstOrDefault(prize => prize.IsProgressiveReward), difficulty, manager) is not { } kind) continue;
            kinds[difficulty] = kind;
            // Amounts of 3, 5 and 4 give the range 3 to 5. The check is needed because Min and Max
            // fail on an empty list of numbers.
            if (prizes.Length > 0) contents[difficulty] = new(kind.id, new(prizes.Min(prize => prize.amount), prizes.Max(prize => prize.amount)));
        }
    }

    public IReadOnlyList<VazovidiMapTileData> Tiles { get; }

    /// <summary>
    /// May be the fallback from FindDefinition even if the island has no vaults, so only ContentsOn
    /// tells whether there are any.
    /// </summary>
    public ProgressiveRewardDefinition? DefinitionOn(SagaDifficulty difficulty) => kinds.GetValueOrDefault(difficulty);

    /// The request to show the possible contents of the Mystery Island's vaults, chests that give their contents bit by bit. Null if the island has no vaults
    /// on this difficulty.
    public ShowProgressiveRewardDialogSignal? ContentsOn(SagaDifficulty difficulty) => contents.GetValueOrDefault(difficulty);

    static PlayerReward? PrizeOn(VazovidiMapTileData tile, SagaDifficulty difficulty)
    {
        if (tile.RewardPerDifficulty[difficulty] is { } prize) return prize;
        BugsnagWrapper.Breadcrumb($"{CONTEXT}: Tile with position {tile.Position} does not have a reward property for difficulty {difficulty}");
        VududuzLogger.LogReportedErrorOnce(
            $"{CONTEXT}: missing reward definition on tile. If this is valid, we can remove "
                + $"this error message. Otherwise, we need to investigate why this is happening.",
            $"{CONTEXT}.{difficulty}.{tile.Position}");
        return null;
    }

    /// <summary>
    /// Falls back to GetAny both if there is no vault and if the manager doesn't know its item; the
    /// message tells the two cases apart.
    /// </summary>
    static ProgressiveRewardDefinition? FindDefinition(PlayerReward? vault, SagaDifficulty difficulty, IProgressiveRewardsManager manager)
    {
        if (vault is not null && manager.GetRewardDefinition(vault.itemId) is { } kind) return kind;
        BugsnagWrapper.Breadcrumb($"{CONTEXT}: no vault on difficulty {difficulty}, its reward: {vault?.itemId}");
        VududuzLogger.LogReportedErrorOnce(
            $"{CONTEXT}: " + (vault is null ? "Could not find a single progressive reward tile in the map, even after collecting the relevant tiles. "
                : "Even after picking a proper tile, the reward definition does not contain a valid progressive reward! ") + FALLBACK,
            $"{CONTEXT}.firstProgressiveRewardTile");
        return manager.GetAny();
    }
}
