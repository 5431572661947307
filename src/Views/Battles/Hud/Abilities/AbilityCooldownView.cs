using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Battles.Surfaces;

namespace Game.Battles.Hud.Abilities;

/// The shade over an ability during its cooldown, with the number of remaining turns.
public sealed class AbilityCooldownView : Component
{
    public required SpriteGraphic Shade { get; init; }
    public required Label Number { get; init; }

    /// Shows or hides the shade over an ability during its cooldown. `of` is the length of the whole cooldown. Without remaining turns, the shade covers the
    /// whole ability and has no number. With isRound, the shade is a circle.
    public void Show(bool isShown, int left, int of, bool isRound)
    {
        if (!Object.SetActiveState(isShown)) return;
        Shade.Show(new AbilityCooldownShade(isRound));
        Shade.Amount = left < 1 ? 1 : Math.Min(1, (float)left / of);
        Number.Text = left < 1 ? "" : $"{left}";
    }
}
