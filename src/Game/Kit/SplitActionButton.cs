using Engine;
using Engine.Building;
using Game.Kit.Surfaces;

namespace Game.Kit;

/// Two buttons in one outline, the other one small and at the right. Without it, the first has the whole place.
public sealed class SplitActionButton : Component
{
    const float Seam = .735f, Border = .01f;

    public required ActionButton Button { get; init; }
    public required ActionButton DropDownButton { get; init; }

    public bool HasDropDown
    {
        get => DropDownButton.Object.ActiveSelf;
        set
        {
            DropDownButton.Object.SetActive(value);
            DropDownButton.Share(Seam, 1).Stand(Neighbour.Left);
            Button.Share(0, value ? Seam + Border : 1).Stand(value ? Neighbour.Right : Neighbour.None);
        }
    }
}
