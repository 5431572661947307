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
    [Inject] readonly Touches touches = null!;

    public event Action<GridPosition>? OnTileClicked;

    public void ClickTile(GridPosition position) => OnTileClicked?.Invoke(position);

    protected override void OnCreate() => Clicked += () =>
    {
        if (battleMapVisuals.IsMapLoaded) ClickTile(battleMapVisuals.GetTilePosition(touches.Point));
    };
}
