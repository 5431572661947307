using Game.Battles.Map;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;

namespace Game.HexIsland;

/// A map for the game mode Mystery Island: its start tile, the tiles that can be won, and the ground of all tiles.
public sealed record VazovidiMapData(
    string Name, GridPosition StartTile, IReadOnlyList<VazovidiMapTileData> TileDatas, IReadOnlyDictionary<GridPosition, char> Land)
{
    readonly Dictionary<GridPosition, VazovidiMapTileData> byPlace = TileDatas.ToDictionary(tile => tile.Position);

    public IEnumerable<VazovidiMapTileData> RewardTiles => TileDatas.Where(tile => !tile.IsStageTile);
    public IEnumerable<VazovidiMapTileData> Bosses => TileDatas.Where(tile => tile.IsBossStage);

    public VazovidiMapTileData? GetTileData(GridPosition place) => byPlace.GetValueOrDefault(place);
}

/// A tile of the Mystery Island that the player can win. It has either a battle or a reward.
public sealed record VazovidiMapTileData(GridPosition Position, VazovidiStageData? Stage, PerDifficultyData<PlayerReward?> RewardPerDifficulty)
{
    public bool IsStageTile => Stage is not null;
    public bool IsBossStage { get; init; }

    /// True for a tower on the Mystery Island, where only certain heroes can fight.
    public bool IsRulesStage { get; init; }
}

/// The marker on a tile of the hex island. The markers of bosses and towers are visible from afar.
public enum TileOverlayType { Completed = 0, Available = 1, BossAvailable = 2, RewardAvailable = 3, StartBadge = 4, BossBadge = 5, TowerBadge = 6 }
