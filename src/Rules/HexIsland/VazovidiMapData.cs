using Game.Battles.Map;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;

namespace Game.HexIsland;

/// An island: where the tent stands, what there is to win, and the land around it, by the letters of its grounds.
public sealed record VazovidiMapData(
    string Name, GridPosition StartTile, IReadOnlyList<VazovidiMapTileData> TileDatas, IReadOnlyDictionary<GridPosition, char> Land)
{
    readonly Dictionary<GridPosition, VazovidiMapTileData> byPlace = TileDatas.ToDictionary(tile => tile.Position);

    public IEnumerable<VazovidiMapTileData> RewardTiles => TileDatas.Where(tile => !tile.IsStageTile);
    public IEnumerable<VazovidiMapTileData> Bosses => TileDatas.Where(tile => tile.IsBossStage);

    public VazovidiMapTileData? GetTileData(GridPosition place) => byPlace.GetValueOrDefault(place);
}

/// A tile that can be won. Where no battle waits, a prize lies.
public sealed record VazovidiMapTileData(GridPosition Position, VazovidiStageData? Stage, PerDifficultyData<PlayerReward?> RewardPerDifficulty)
{
    public bool IsStageTile => Stage is not null;
    public bool IsBossStage { get; init; }

    /// A tower lets only some heroes in.
    public bool IsRulesStage { get; init; }
}

/// What lies over a tile. A boss's and a tower's badge are seen from afar.
public enum TileOverlayType { Completed = 0, Available = 1, BossAvailable = 2, RewardAvailable = 3, StartBadge = 4, BossBadge = 5, TowerBadge = 6 }
