using Engine;
using Engine.Input;
using Game.Battles.Control;
using Game.Battles.Map;
using Game.Battles.Visuals;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// Turns taps on the board into tiles. A press counts when it ends, since it may become a drag of the view.
public sealed class BattleUserInputListener : Component, IPointerHandler, IBattleUserInputListener
{
    IBattleMapVisuals battleMapVisuals = null!;

    public event Action<GridPosition>? OnTileClicked;

    [Inject]
    public void Construct(IBattleMapVisuals battleMapVisuals) => this.battleMapVisuals = battleMapVisuals;

    public void Click(GridPosition position) => OnTileClicked?.Invoke(position);

    public void OnDown(Pointer pointer) { }

    public void OnUp(Pointer pointer, bool inside)
    {
        if (inside && pointer.Finger == Pointer.First && battleMapVisuals.IsMapLoaded) Click(battleMapVisuals.GetTilePosition(pointer.Start));
    }
}
