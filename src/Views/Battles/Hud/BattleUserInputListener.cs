using Engine.Input;
using Game.Battles.Control;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// Turns taps on the board into tiles. As a button it lets a press become a drag of the view, and hears the tap that closes a tooltip.
public sealed class BattleUserInputListener : Button, IBattleUserInputListener
{
    [Inject] readonly IBattleMapVisuals battleMapVisuals = null!;
    [Inject] readonly BattleUIState offered = null!;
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
        if (isTouched || !IsDeed(offered.HighlightPerTile.GetValueOrDefault(tile))) ClickTile(tile);
    };

    /// Whoever only closes a tooltip may choose a hero by it, but nobody walks or strikes: that can't be taken back.
    static bool IsDeed(BattleTileHighlightType offer) => offer.IsMovement() || offer.IsAbility();
}
