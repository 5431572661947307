using Engine;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;

namespace Game.Spare;

/// Shows the old and the new storage limit of a resource when the limit increases.
public sealed class ResourceCapBonus : Component
{
    public required Label titleText { get; init; }
    public required Label startAmountText { get; init; }
    public required Label endAmountText { get; init; }
    public required SpriteGraphic resourceImage { get; init; }

    public void Show(string title, string resourceIcon, int startAmount, int endAmount)
    {
        titleText.Text = title;
        resourceImage.ShowIcon(resourceIcon);
        (startAmountText.Text, endAmountText.Text) = ($"{startAmount}", $"{endAmount}");
    }
}
