/*
 * Builds the objects of the tavern screen and hands them to one SummonListView, which fills and
 * switches them later. The panel list, the empty state and the dragon shop share the area below
 * ListTop; the last two begin hidden, and the view decides when they are visible. The tabs sit in
 * a row above.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Bars;
using Game.Kit;
using Game.Shop;
using Game.Tutorials.Tags;
using Game.Widgets.Lists;
using Game.Widgets.Toggles;

namespace Game.Summons.List;

/// Creates the screen of the tavern, with a panel for each way to get characters.
public static class SummonListScene
{
    public const string Name = "SummonListScene";
    /// <summary>
    /// Also the width of both kinds of list panel, so those views and the columns here stay in
    /// line.
    /// </summary>
    internal const float PanelWidth = 672;

    const float ListTop = 316;

    [SceneBuilder(Name)]
    public static SummonListView Build(SceneObject root)
    {
        var background = root.Landscape("taproom").BlockTouches();
        var list = root.Viewport().ResponsiveWidth(720, top: ListTop, wide: PanelColumnsLayout.WideFrom).Child("Calls")
            .Add(new PanelColumnsLayout { PanelWidth = PanelWidth, Gap = 30, Padding = new(Top: 18, Bottom: 18) }).Scrolls();
        var empty = root.Child("Empty").FullHeight(720, top: ListTop).Hidden();
        var circle = empty.Scenery("altar").Top(PanelWidth, 860, y: 18).Shrinks(margin: 20);
        circle.Icon("sleep", 170).Move(y: -70).Bobs(10, seconds: 1.8f);
        circle.Text("Fusion.EmptyStateText", TextStyles.Title(32)).Wrapped().AutoSize(22).Bottom(600, 110, y: 60);
        var shop = root.Child("DragonShop").ResponsiveWidth(720, top: ListTop, wide: 2 * GoodsList.Step).Hidden();
        var title = root.SceneTitle("Summon.Tavern");
        var info = root.HelpButton().Hidden();
        var group = new ToggleGroup { NeedsOne = true };
        // Three tabs need 3 * 216 + 2 * 8 = 664 of the 690 units, and all six would need 1336.
        // They fit because SummonListView shows either the dragon tabs or the others.
        var tabs = root.Row(spacing: 8).Top(690, 66, y: 232);

        return root.Add(new SummonListView
        {
            closeButton = root.BackButton().Tagged("leave-tavern"),
            topPanel = root.CurrencyPanel(right: []),
            background = background,
            title = title,
            contentContainer = list.Object.Get<Scroll>()!,
            emptyState = empty,
            tabButtons = new Dictionary<SummonListViewType, TitleBarTabButton>
            {
                [SummonListViewType.Summons] = Tab("GetMore.SummonsTitle"),
                [SummonListViewType.Shards] = Tab("DragonsShop.ShardsSectionTitle"),
                [SummonListViewType.Fusions] = Tab("Summon.Fusion"),
                [SummonListViewType.Dragons] = Tab("GetMore.DragonEggsTitle"),
                [SummonListViewType.DragonsShop] = Tab("GetMore.DragonsShop"),
                [SummonListViewType.DragonFusions] = Tab("Summon.Fusion"),
            },
            dragonShopPlace = shop,
            dragonShopInfoButton = info,
        });

        // All tabs join one toggle group. The object is named after the text key, so both fusion
        // tabs have the same name, and only the dictionary key tells them apart.
        TitleBarTabButton Tab(string name)
        {
            var tab = tabs.TitleBarTab(name, group).Center(216, 66);
            tab.Label.AutoSize(15);
            tab.Object.Name = name;
            tab.Label.AutoSize(16);
            return tab;
        }
    }
}
