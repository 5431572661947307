using Engine;
using Engine.Input;
using Engine.Typography;

namespace Game.Widgets.Links;

/// A tap on a link of a text.
public abstract class LinkTap : Component, IPointerHandler
{
    /// The one on its own object, if no other is given.
    public Label? text { get; init; }

    public void OnDown(Pointer pointer) { }

    public void OnUp(Pointer pointer, bool inside)
    {
        if (inside && (text ?? Object.Get<Label>())?.LinkUnder(pointer.Point) is { } link) OnLink(link);
    }

    protected abstract void OnLink(string id);
}
