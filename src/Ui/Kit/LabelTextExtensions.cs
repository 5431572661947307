using Engine.Building;
using Engine.Typography;

namespace Game.Kit;

public static class LabelTextExtensions
{
    /// What a player wrote is shown as it is, never taken for the key of a text.
    public static Label Says(this Label label, string words)
    {
        label.Text = words;
        return label;
    }

    /// Reads the tags in its text, with the game's icons and styles.
    public static Label Rich(this Label label) => label.Rich(GameMarkupResolver.All);
}
