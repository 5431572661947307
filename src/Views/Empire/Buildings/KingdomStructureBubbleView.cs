using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Maps;

namespace Game.Empire.Buildings;

public readonly record struct BubbleData(string? Icon, Tone Color, string Text = "", Tone? IconTint = null)
{
    /// Somebody, in place of an icon.
    public StaticSprite? Picture { get; init; }

    /// Where its building is out of sight: something is over, or won't be there for long.
    public bool WaitsAtEdge { get; init; }
}

/// Bobs over a roof where there is something to do.
public sealed class KingdomStructureBubbleView : Component
{
    BubbleData? shown;

    public required Button button { get; init; }
    public required SpriteGraphic mainImage { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required Label text { get; init; }
    public required ClampToMap edge { get; init; }

    /// It stands on its point. Only its picture bobs: a finger that rests on the edge of what it presses would slip off.
    public static KingdomStructureBubbleView Build(ISceneElement at, string name)
    {
        var place = at.Child("Bubble").Bottom(79, 91);
        var area = place.Child(name).Add(new TouchArea()).Fill();
        var drop = area.Child("Drop").Add(new SpriteGraphic()).Fill().Bobs(height: 10, seconds: 1.6f);
        area.Object.Add(new HoverHighlight(drop));
        var edge = area.Object.Add(new ClampToMap { pinchableScrollRectIdentifier = MapViewRegistry.EMPIRE_MAP_ID, Enabled = false });
        // between the medals and the errand
        area.Object.Add(new WideWindowObserver { Changed = isWide => (edge.topMargin, edge.bottomMargin) = isWide ? (200, 225) : (410, 290) });
        return place.Add(new KingdomStructureBubbleView
        {
            button = area.Clickable(),
            mainImage = drop,
            icon = drop.Icon("", 54).Move(y: 9),
            text = drop.Text("", TextStyles.Bright(21)).Center(110, 30, y: -16),
            edge = edge,
        }).Hidden();
    }

    /// Without one it is hidden.
    public void Init(BubbleData? bubble)
    {
        Object.SetActive(bubble != null);
        if (bubble is not { } data || bubble == shown) return;
        shown = bubble;
        edge.Enabled = data.WaitsAtEdge;
        mainImage.Show(new MapPinBubble(data.Color));
        text.Text = data.Text;
        icon.Object.SetActive(data.Icon != null || data.Picture != null);
        if (data.Picture is { } somebody) icon.Tint(Tone.White).Show(somebody);
        else if (data.Icon != null) icon.Tint(data.IconTint ?? Tone.White).ShowIcon(data.Icon);
    }
}
