using Game.Battles.Map;
using Game.Campaign;
using Game.Players;

namespace Game.HexIsland.Map;

/// What a tile shows of how things stand there.
public readonly record struct HexTileState(TileOverlayType? Mark, bool IsWon)
{
    /// Land that is still out of reach lies in the shade.
    public bool IsOpen => Mark is not null;
}

/// The island as the player last saw it. It outlasts the screen: what a battle has won is still seen to change when they come back.
public sealed class IslandSnapshot(ILocalPlayerProvider players)
{
    (IPlayer? Player, long Cycle, SagaDifficulty Difficulty) seen;
    IReadOnlyDictionary<GridPosition, HexTileState> tiles = new Dictionary<GridPosition, HexTileState>();

    /// Takes the place of what was seen before, and gives that. None if it was another island, or another side of it.
    public IReadOnlyDictionary<GridPosition, HexTileState>? Look(long cycle, SagaDifficulty difficulty, IReadOnlyDictionary<GridPosition, HexTileState> now)
    {
        var before = seen == (players.LocalPlayer, cycle, difficulty) ? tiles : null;
        (seen, tiles) = ((players.LocalPlayer, cycle, difficulty), now);
        return before;
    }
}
