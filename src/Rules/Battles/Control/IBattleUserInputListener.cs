using Game.Battles.Map;

namespace Game.Battles.Control;

/// Hears where the player taps the board.
public interface IBattleUserInputListener
{
    /// Also for places beside the map.
    event Action<GridPosition>? OnTileClicked;
}
