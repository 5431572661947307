using System.Numerics;
using Engine;
using Engine.Input;
using Engine.Typography;

namespace Game.Widgets.Links;

/// A tap on a link of a text.
public abstract class TextLinkHandler : Component, IPointerHandler
{
    /// The one on its own object, if no other is given.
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
