using Engine;
using Game.Battles.Board;
using Infrastructure.Wiring;

namespace Game.Battles.Hud;

/// On a low stage the panel and its buttons shrink, and leave the room to the board.
sealed class LowerHudFit : Component, ILateUpdate
{
    const float Height = 378, FullFrom = 1400, Lowest = 1108, Smallest = .7f;

    [Inject] readonly IBattleCameraController camera = null!;

    public void LateUpdate()
    {
        var scale = float.Lerp(Smallest, 1, Math.Clamp((Object.Parent!.Size.Y - Lowest) / (FullFrom - Lowest), 0, 1));
        Object.Scale = new(scale);
        camera.Covered = camera.Covered with { Bottom = Height * scale };
    }
}
