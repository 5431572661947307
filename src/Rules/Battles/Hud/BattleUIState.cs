using Game.Battles.Map;
using Game.Characters.Abilities;

namespace Game.Battles.Hud;

/// The highlighted tiles, and what the player has selected.
public sealed class BattleUIState
{
    public Dictionary<GridPosition, BattleTileHighlightType> HighlightPerTile { get; } = [];

    /// Highlights without a function: clicks on them do nothing.
    public Dictionary<GridPosition, BattleTileHighlightType> BackgroundHighlightPerTile { get; } = [];

    /// The tile that the player inspects. Null if none.
    public GridPosition? InfoHighlightPos { get; set; }
    public CharacterAbility? SelectedAbility { get; set; }

    public BattleTileHighlightType GetHighlightForPosition(GridPosition position) =>
        position == InfoHighlightPos ? BattleTileHighlightType.InfoSelected : HighlightPerTile.GetValueOrDefault(position);
}
