using Game.Battles.Map;

namespace Game.Battles.Control;

/// Receives the player's clicks on the board.
public interface IBattleUserInputListener
{
    /// Raised for a click on a tile. The position may lie outside of the map.
    event Action<GridPosition>? OnTileClicked;
}
