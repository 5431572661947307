/*
 * Describes how a tile behaves in battle, combining its own settings with those of the object on
 * it, if there is one.
 */
using Game.Characters.Statuses;

namespace Game.Battles.Map;

public sealed class BattleTileConfig
{
    public ConnectionPerTileDirection connections { get; init; } = new();
    public bool canBeOccupied { get; init; }
    public bool doesBlockSight { get; init; }

    /// True if no character can be summoned or pushed onto the tile.
    public bool doesBlockSpawning { get; init; }
    public BattleTileObjectConfig? tileObjectConfig { get; init; }

    public BattleTileObjectType? TileObjectType => tileObjectConfig?.tileObjectType;
    public CharacterStatusBaseData? AppliesStatus => tileObjectConfig?.statusToApply;
    public bool DoesStopMovement => tileObjectConfig?.doesStopMovement ?? false;

    /// <summary>
    /// Covers only the step out of this tile; the way back depends on the neighbour's own
    /// connections.
    /// </summary>
    public bool CanConnect(TileDirection direction) => connections[direction];
}
