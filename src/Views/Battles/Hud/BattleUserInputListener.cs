using Engine.Input;
using Game.Battles.Control;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// Converts clicks on the board into tiles. As a button it allows dragging the view, and ignores clicks that close a tooltip.
public sealed class BattleUserInputListener : Button, IBattleUserInputListener
{
    [Inject] readonly IBattleMapVisuals battleMapVisuals = null!;
    [Inject] readonly BattleUIState uiState = null!;
    [Inject] readonly TouchDispatcher touchDispatcher = null!;
    bool isTouched;

    public event Action<GridPosition>? OnTileClicked;

    public void ClickTile(GridPosition position) => OnTileClicked?.Invoke(position);

    public override void OnUp(Pointer pointer, bool inside)
    {
        isTouched = true;
        base.OnUp(pointer, inside);
        isTouched = false;
    }

    protected override void OnCreate() => Clicked += () =>
    {
        if (!battleMapVisuals.IsMapLoaded) return;
        var tile = battleMapVisuals.GetTilePosition(touchDispatcher.Point);
        if (isTouched || !IsAction(uiState.HighlightPerTile.GetValueOrDefault(tile))) ClickTile(tile);
    };

    /// True for moves and abilities, which can't be undone. A click that closes a tooltip must not cause them.
    static bool IsAction(BattleTileHighlightType offer) => offer.IsMovement() || offer.IsAbility();
}
