using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Typography;

namespace Game.Widgets.Links;

/// Base class for components that handle clicks on links in a text.
public abstract class TextLinkHandler : Component, IPointerHandler
{
    /// The label that contains the links. Null to use the label of the component's own object.
    public Label? text { get; init; }

    public void OnDown(Pointer pointer) { }

    public void OnUp(Pointer pointer, bool inside)
    {
        if (inside && Find(pointer.Point) is { } link) OnLink(link);
    }

    public bool IsLink(Vector2 point) => Find(point) is not null;

    protected abstract void OnLink(string id);

    string? Find(Vector2 point) => (text ?? Object.Get<Label>())?.LinkUnder(point);
}
