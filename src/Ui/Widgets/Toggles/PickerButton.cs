using Engine;
using Game.Art;
using Game.Kit;

namespace Game.Widgets.Toggles;

/// A button that shows the selected option, such as a difficulty, and opens a menu with the others.
public sealed class PickerButton : Component
{
    public required ActionButton Button { get; init; }
    public required SceneObject notification { get; init; }

    public void Init(RgbColor color, string label, bool shouldShowNotification)
    {
        (Button.Color, Button.Text) = (color, label);
        notification.SetActive(shouldShowNotification);
    }
}
