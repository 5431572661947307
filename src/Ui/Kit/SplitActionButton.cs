using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit.Surfaces;

namespace Game.Kit;

/// A button with a smaller second part on its right. If the second part is hidden, the first one has the full width.
public sealed class SplitActionButton : Component
{
    const float Seam = .735f, Border = .01f;

    public required ActionButton Button { get; init; }
    public required ActionButton DropDownButton { get; init; }

    /// A badge on the upper left corner of the button, for a price in diamonds that is paid in addition to the price on the button.
    public required SceneObject diamondsBadge { get; init; }
    public required Label BadgeText { get; init; }
    public required SceneObject lockBadge { get; init; }

    public bool IsLocked { get => lockBadge.ActiveSelf; set => lockBadge.SetActive(value); }

    public bool HasDropDown
    {
        get => DropDownButton.Object.ActiveSelf;
        set
        {
            DropDownButton.Object.SetActive(value);
            DropDownButton.Share(Seam, 1).SetNeighbour(AdjoiningSide.Left);
            Button.Share(0, value ? Seam + Border : 1).SetNeighbour(value ? AdjoiningSide.Right : AdjoiningSide.None);
        }
    }

    public void SetBadgeVisible(bool isVisible) => diamondsBadge.SetActive(isVisible);
    public void SetBadgeText(string? text) => BadgeText.Text = text ?? "";
}
