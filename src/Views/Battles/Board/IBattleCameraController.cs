using Engine;
using Game.Battles.Map;

namespace Game.Battles.Board;

/// Keeps the board of a wave in the part of the window that is free, whatever the size of the window.
public interface IBattleCameraController
{
    /// What the HUD hides at the edges of the window.
    EdgeInsets Covered { get; set; }

    /// How large all boards of the battle could be shown if so much were hidden.
    float ZoomWith(EdgeInsets covered);

    /// On its way to a wave; meanwhile the player can't drag the view.
    bool IsAnimating { get; }
    bool IsPanDisabled { get; set; }

    /// A way that is cancelled ends at its goal at once.
    Task ShowWave(BattleMapWaveData wave, bool shouldAnimate, CancellationToken cancellationToken);
}
