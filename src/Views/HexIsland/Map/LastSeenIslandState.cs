using Game.Battles.Map;
using Game.Campaign;
using Game.Players;

namespace Game.HexIsland.Map;

/// The visible state of a tile on the Mystery Island: its marker, and whether the player has won it.
public readonly record struct HexTileState(TileOverlayType? Mark, bool IsWon)
{
    /// False if the player can't reach this tile of the Mystery Island yet.
    public bool IsOpen => Mark is not null;
}

/// The state of the Mystery Island's tiles when the player last saw them. Kept during battles, so that changes are animated afterwards.
public sealed class LastSeenIslandState(ILocalPlayerProvider players)
{
    (IPlayer? Player, long Cycle, SagaDifficulty Difficulty) seen;
    IReadOnlyDictionary<GridPosition, HexTileState> tiles = new Dictionary<GridPosition, HexTileState>();

    /// Stores the current state of the island's tiles, and returns the state that was stored before. Null if that belongs to another island or difficulty.
    public IReadOnlyDictionary<GridPosition, HexTileState>? Exchange(long cycle, SagaDifficulty difficulty, IReadOnlyDictionary<GridPosition, HexTileState> now)
    {
        var before = seen == (players.LocalPlayer, cycle, difficulty) ? tiles : null;
        (seen, tiles) = ((players.LocalPlayer, cycle, difficulty), now);
        return before;
    }
}
