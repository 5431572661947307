using Game.Battles.Map;
using Game.Characters.Abilities;

namespace Game.Battles.Hud;

/// What the tiles offer the player now, and what the player has chosen.
public sealed class BattleUIState
{
    public Dictionary<GridPosition, BattleTileHighlightType> HighlightPerTile { get; } = [];

    /// Tiles that are only shown, and never answer a tap.
    public Dictionary<GridPosition, BattleTileHighlightType> BackgroundHighlightPerTile { get; } = [];

    /// The tile that the player inspects.
    public GridPosition? InfoHighlightPos { get; set; }
    public CharacterAbility? SelectedAbility { get; set; }

    public BattleTileHighlightType GetHighlightForPosition(GridPosition position) =>
        position == InfoHighlightPos ? BattleTileHighlightType.InfoSelected : HighlightPerTile.GetValueOrDefault(position);
}
