using Engine;
using Game.Battles.Map;

namespace Game.Battles.Board;

/// Keeps the current wave's board in the free part of the window, whatever its size.
public interface IBattleCameraController
{
    /// The areas at the window's edges that the HUD covers.
    EdgeInsets Covered { get; set; }

    /// The zoom at which the boards of all waves would fit into the window if the HUD covered these areas at its edges.
    float ZoomWith(EdgeInsets covered);

    /// True while the camera moves to another wave. The player can't drag the view then.
    bool IsAnimating { get; }
    bool IsPanDisabled { get; set; }

    /// Moves the camera to a wave. If cancelled, it jumps there immediately.
    Task ShowWave(BattleMapWaveData wave, bool shouldAnimate, CancellationToken cancellationToken);
}
