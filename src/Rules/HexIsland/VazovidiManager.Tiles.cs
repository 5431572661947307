/*
 * Keeps the player's progress on the island's tiles and decides which tiles are open. Each
 * difficulty has its own dictionary of tile progress in the saved data; overloads without a
 * difficulty use the one currently shown. InitMapDataIfNeeded fills that dictionary, CompleteTile
 * marks tiles in it, and IsTileAvailable derives from the marks what can be reached next. Stars
 * and their collected rewards are stored separately in the player's data, so ResetMap has to clear
 * both places.
 */
using Game.Battles;
using Game.Battles.Map;
using Game.Campaign;
using Infrastructure.Clocks;
using Infrastructure.Logging;

namespace Game.HexIsland;

using Tiles = Dictionary<GridPosition, VazovidiMapTileProgress>;

partial class VazovidiManager
{
    Tiles? TileProgresses => Data.TileProgressesPerDifficulty[shown.Difficulty];

    /// <summary>
    /// Fills only the shown difficulty and keeps existing progress, so it can be called repeatedly.
    /// Without the start tile's flag, a map with no completed tile would have no tile to begin
    /// from.
    /// </summary>
    public void InitMapDataIfNeeded(VazovidiMapData map)
    {
        var tiles = TilesOn(shown.Difficulty);
        foreach (var tile in map.TileDatas) tiles.CreateIfMissing(tile.Position);
        tiles.CreateIfMissing(map.StartTile).isStartTile = true;
    }

    /// <summary>
    /// Must run after the listeners of VazovidiCycleEndedSignal, which still read the tiles and
    /// stars deleted here.
    /// </summary>
    public void ResetMap()
    {
        Data.Reset();
        foreach (var difficulty in SagaDifficultyExtensions.VazovidiDifficulties)
            players.Player.data.VazovidiProgressCollectionData.SettableInstance[difficulty] = null;
    }

    /// <summary>
    /// Adds an entry for an unknown place, but returns null if the shown difficulty has no
    /// dictionary yet.
    /// </summary>
    public VazovidiMapTileProgress? GetTileProgress(GridPosition place) => TileProgresses?.CreateIfMissing(place);
    public bool IsTileCompleted(GridPosition place) => IsTileCompleted(place, shown.Difficulty);
    public bool IsTileCompleted(GridPosition place, SagaDifficulty difficulty) => IsCompleted(Data.TileProgressesPerDifficulty[difficulty], place);
    public GridPosition GetTileToFocus(GridPosition defaultPosition) => Data.LatestTilePositionPerDifficulty[shown.Difficulty] ?? defaultPosition;

    public bool IsTileAvailable(GridPosition place, bool isTileReplayable) => IsTileAvailable(place, shown.Difficulty, isTileReplayable);

    /// <summary>
    /// A replayable tile may be completed, but must still be on the border or in an open treasure.
    /// A difficulty without saved tiles has no available ones.
    /// </summary>
    public bool IsTileAvailable(GridPosition place, SagaDifficulty difficulty, bool isTileReplayable) =>
        Data.TileProgressesPerDifficulty[difficulty] is { } tiles && (isTileReplayable || !IsCompleted(tiles, place))
            && (IsOnBorder(tiles, place) || IsInOpenTreasure(tiles, place));

    public void GetTileOverlays(List<(GridPosition Place, TileOverlayType Overlay)> overlays, VazovidiMapData map)
    {
        overlays.Clear();
        // Nothing in this loop may add a tile to the dictionary, since that would break the
        // enumeration. IsTileAvailable only looks tiles up.
        foreach (var (place, progress) in TileProgresses ?? [])
        {
            var tile = map.GetTileData(place);
            // Skips saved places that the map doesn't have. The start tile may lack map data and
            // is kept.
            if (tile is null && place != map.StartTile) continue;
            var isBoss = tile is { IsBossStage: true };
            if (progress.isCompleted)
            {
                overlays.Add((place, isBoss ? TileOverlayType.BossAvailable : TileOverlayType.Completed));
                if (isBoss) overlays.Add((place, TileOverlayType.BossBadge));
                continue;
            }
            if (isBoss) overlays.Add((place, TileOverlayType.BossBadge));
            else if (tile is { IsRulesStage: true }) overlays.Add((place, TileOverlayType.TowerBadge));
            else if (place == map.StartTile) overlays.Add((place, TileOverlayType.StartBadge));
            // Comes on top of a badge: an open, uncompleted tower gets TowerBadge and then
            // Available.
            if (IsTileAvailable(place, isTileReplayable: false))
                overlays.Add((place, isBoss ? TileOverlayType.BossAvailable : tile is { IsStageTile: true }
                    ? TileOverlayType.Available : TileOverlayType.RewardAvailable));
        }
    }

    /// <summary>
    /// Returns the best stats from before this battle, or null if no stats were passed. Only the
    /// first completion can add a star and move the focus, and only if doesCountForProgress is
    /// true; the tile is marked completed either way.
    /// </summary>
    public BattleCompletionStats? CompleteTile(GridPosition place, SagaDifficulty difficulty, bool doesCountForProgress, BattleCompletionStats? stats = null)
    {
        var tile = TilesOn(difficulty).CreateIfMissing(place);
        var isFirstTime = !tile.isCompleted;
        tile.isCompleted = true;
        if (isFirstTime && doesCountForProgress)
        {
            GetProgressCollectionData(difficulty).starsCollected++;
            Data.LatestTilePositionPerDifficulty.SettableInstance[difficulty] = place;
            SafeInvoker.Run(() => signals.TryFire(new VazovidiProgressionUpdatedSignal()));
        }
        // Must be read before the next line replaces the record, or the caller would compare the
        // battle with itself.
        BattleCompletionStats? best = stats is null ? null : tile.topCompletionStats;
        if (stats is { } now) tile.topCompletionStats = BattleCompletionStats.GetBest(tile.topCompletionStats, now);
        // an exception in a listener must not prevent the reward
        SafeInvoker.Run(() => signals.TryFire(new VazovidiTileMarkedCompletedSignal(place, difficulty, tile)));
        return best;
    }

    /// <summary>
    /// Returns the new count, or null for a battle outside the island or from an ended cycle, which
    /// must not count on the next map.
    /// </summary>
    public int? IncreaseTileAttempts(BattleInfo battle) =>
        battle.VazovidiBattleInfo is var (place, end) && !end.isInPast(clock) ? ++TilesOn(battle.difficulty).CreateIfMissing(place).attempts : null;

    /// <summary>
    /// A missing record is created and stored at once, so that changes made by callers are kept.
    /// </summary>
    public StarsCollectionData GetProgressCollectionData(SagaDifficulty difficulty)
    {
        var all = players.Player.data.VazovidiProgressCollectionData;
        return all[difficulty] ?? (all.SettableInstance[difficulty] = new() { difficulty = difficulty });
    }

    /// <summary>
    /// Index 2 needs room for 3 marks, hence the + 1.
    /// </summary>
    public void SaveProgressionRewardCollected(SagaDifficulty difficulty, int rewardIndex)
        => GetProgressCollectionData(difficulty).MarksFor(rewardIndex + 1)[rewardIndex] = true;

    Tiles TilesOn(SagaDifficulty difficulty)
    {
        var all = Data.TileProgressesPerDifficulty;
        return all[difficulty] ?? (all.SettableInstance[difficulty] = []);
    }

    /// True for the start tile of the hex island, and for tiles next to a completed one.
    static bool IsOnBorder(Tiles tiles, GridPosition place) =>
        tiles.GetValueOrDefault(place) is { isStartTile: true } || place.Neighbors().Any(neighbor => IsCompleted(tiles, neighbor));

    /// True if this tile of the hex island belongs to a group of adjacent reward tiles of which one is available. They all become available together.
    bool IsInOpenTreasure(Tiles tiles, GridPosition place)
    {
        if (!IsPrize(place)) return false;
        HashSet<GridPosition> seen = [place];
        var queue = new Queue<GridPosition>(seen);
        // Breadth-first search through uncompleted reward tiles. If A, B and C lie in a row and
        // only C touches a completed tile, a search from A reaches C through B. The seen set ends
        // it when tiles form a ring.
        while (queue.TryDequeue(out var tile))
            foreach (var neighbor in tile.Neighbors().Where(neighbor => IsPrize(neighbor) && !IsCompleted(tiles, neighbor) && seen.Add(neighbor)))
            {
                if (IsOnBorder(tiles, neighbor)) return true;
                queue.Enqueue(neighbor);
            }
        return false;

        bool IsPrize(GridPosition tile) => CurrentMap.GetTileData(tile) is { IsStageTile: false };
    }

    static bool IsCompleted(Tiles? tiles, GridPosition place) => tiles?.GetValueOrDefault(place) is { isCompleted: true };
}
