/*
 * Builds the frame of the talent tree screen: a landscape, a scrolling area and a fixed header
 * with portrait, title and chips. The tiers aren't created here; the returned TalentTreeView gets
 * the empty Gates and Trails containers inside the scrolling area instead.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Layout;
using Engine.Typography;
using Game.Art;
using Game.Bars;
using Game.Kit;

namespace Game.Talents;

public static class TalentTreeScene
{
    public const string Name = "TalentTreeScene";

    [SceneBuilder(Name)]
    public static TalentTreeView Build(SceneObject root)
    {
        root.Landscape("old-tree").BlockTouches();
        root.CurrencyPanel(right: []);
        // Starts at 280 to stay clear of the header, whose portrait ends at 116 + 156 = 272.
        var tree = root.Viewport().FullHeight(720, top: 280).Child("Tree").Scrolls();
        // Reaches 420 - 280 = 140 units into the scrolling area, so it shades the upper end of the
        // tree too.
        root.TopShade().DockTop(420);
        var title = root.Text("", TextStyles.Title(62)).Aligned(Align.Start).AutoSize(28).TopLeft(430, 84, x: 204, y: 124);
        title.Object.Add(new PageTitleMarker());

        return root.Add(new TalentTreeView
        {
            scroll = tree.Get<Scroll>()!,
            gates = tree.Child("Gates").Fill(),
            trails = tree.Child("Trails").Top(0, 0),
            backButton = root.BackButton(),
            treeInfoButton = root.HelpButton(),
            title = title,
            portrait = root.Child("Portrait").Add(new SpriteGraphic()).TopLeft(156, 156, x: 26, y: 116),
            chips = root.Child("Chips").Add(new Row { Spacing = 10, Align = Align.Start }).TopLeft(500, 44, x: 204, y: 216).Object,
        });
    }
}
