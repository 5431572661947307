using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Colors;

namespace Game.Summons;

/// The text above the button for summoning again. It tells the player when his previous summons have made the event's featured hero more likely.
static class IncreasedChanceTooltip
{
    public static ContainedComponent<Label> Build(ISceneElement parent, float y)
    {
        var bubble = parent.Speech("", Side.Down, out var text, from: .68f).Bottom(560, 110, y: y).Hidden();
        return new(text.Rich(), bubble.Object);
    }

    /// Shows the text. Null or an empty one hides it.
    public static void ShowText(this ContainedComponent<Label> tooltip, string? text)
    {
        if (tooltip.Container.SetActiveState(!string.IsNullOrEmpty(text))) tooltip.Script.RichText = text!;
    }
}
