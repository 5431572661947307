using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Battles.Surfaces;

namespace Game.Battles.Hud.Abilities;

/// A shade over an ability that sinks as the wait goes by, and how much of the wait is left.
public sealed class AbilityCooldownView : Component
{
    public required SpriteGraphic Shade { get; init; }
    public required Label Number { get; init; }

    /// With nothing left to count it covers all, and says no number.
    public void Show(bool isShown, int left, int of, bool isRound)
    {
        if (!Object.SetActiveState(isShown)) return;
        Shade.Show(new AbilityCooldownShade(isRound));
        Shade.Amount = left < 1 ? 1 : Math.Min(1, (float)left / of);
        Number.Text = left < 1 ? "" : $"{left}";
    }
}
