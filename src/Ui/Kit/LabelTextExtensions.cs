using Engine.Building;
using Engine.Typography;

namespace Game.Kit;

public static class LabelTextExtensions
{
    /// Shows text written by a player. Unlike other texts, it is never interpreted as a localization key.
    public static Label Says(this Label label, string text)
    {
        label.Text = text;
        return label;
    }

    /// Enables markup with the game's icons and styles.
    public static Label Rich(this Label label) => label.Rich(GameMarkupResolver.All);
}
