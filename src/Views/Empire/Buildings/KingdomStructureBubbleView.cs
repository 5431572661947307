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

public readonly record struct BubbleData(string? Icon, RgbColor Color, string Text = "", RgbColor? IconTint = null)
{
    /// A picture that replaces the icon in the bubble above a building, for example of a hero. Null to show the icon.
    public StaticSprite? Picture { get; init; }

    /// True if the bubble, which shows that a building needs the player's attention, stays at the edge of the screen while the building isn't visible. For
    /// important or urgent ones.
    public bool WaitsAtEdge { get; init; }
}

/// The bubble above a building that needs the player's attention.
public sealed class KingdomStructureBubbleView : Component
{
    BubbleData? shown;

    public required Button button { get; init; }
    public required SpriteGraphic mainImage { get; init; }
    public required SpriteGraphic icon { get; init; }
    public required Label text { get; init; }
    public required ClampToMap edge { get; init; }

    /// Creates the bubble above a building of the kingdom, with its tip at the origin. Only its picture moves, so that its clickable area stays in place.
    public static KingdomStructureBubbleView Build(ISceneElement parent, string name)
    {
        var place = parent.Child("Bubble").Bottom(79, 91);
        var area = place.Child(name).Add(new TouchArea()).Fill();
        var drop = area.Child("Drop").Add(new SpriteGraphic()).Fill().Bobs(height: 10, seconds: 1.6f);
        area.Object.Add(new HoverHighlight(drop));
        var edge = area.Object.Add(new ClampToMap { pinchableScrollRectIdentifier = MapViewRegistry.EMPIRE_MAP_ID, Enabled = false });
        // The bubble stays between the buttons at the upper and lower edge of the screen.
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

    /// Shows a speech bubble above the building. Null hides it.
    public void Init(BubbleData? bubble)
    {
        Object.SetActive(bubble != null);
        if (bubble is not { } data || bubble == shown) return;
        shown = bubble;
        edge.Enabled = data.WaitsAtEdge;
        mainImage.Show(new MapPinBubble(data.Color));
        text.Text = data.Text;
        icon.Object.SetActive(data.Icon != null || data.Picture != null);
        if (data.Picture is { } portrait) icon.Tint(RgbColor.White).Show(portrait);
        else if (data.Icon != null) icon.Tint(data.IconTint ?? RgbColor.White).ShowIcon(data.Icon);
    }
}
