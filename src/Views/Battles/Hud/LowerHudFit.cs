using Engine;
using Engine.Layout;
using Game.Battles.Board;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// On a low stage the panel and its buttons shrink, and leave the room to the board.
sealed class LowerHudFit : Component, ILateUpdate
{
    const float Height = 378;

    [Inject] readonly IBattleCameraController camera = null!;

    public void LateUpdate()
    {
        var scale = FitLowStage.ScaleAt(Object.Parent!.Size.Y);
        Object.Scale = new(scale);
        camera.Covered = camera.Covered with { Bottom = Height * scale };
    }
}
