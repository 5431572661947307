/*
 * Builds the object tree of the dungeon list screen in code and returns the view component that
 * runs it. Build paints the backdrop, creates two torches, the list, a hidden container for locked
 * categories and one tab per category, and passes the parts the view works with through its
 * required properties. The list layout is a separate method because the view calls it again for
 * the silhouettes of a locked category.
 */
using Engine;
using Engine.Building;
using Engine.Input;
using Engine.Layout;
using Game.Art;
using Game.Art.Landscapes;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Audio;
using Game.Widgets.Lists;
using Game.Widgets.Toggles;

namespace Game.Dungeons.List;

public static class RovuvodeScene
{
    public const string Name = "RovuvodeScene";

    const float ListTop = 316;

    [SceneBuilder(Name)]
    public static RovuvodeScreenView Build(SceneObject root)
    {
        root.Paint(new LandscapePicture("dungeon") { IsEmpty = true }).FillWindow().BlockTouches();
        SceneObject[] torches = [Torch(root), Torch(root)];
        // Torch() leaves the torches without a position of their own; they get it from
        // PlaceTorches through this callback.
        root.Add(new WideWindowObserver { Changed = isWide => PlaceTorches(torches, isWide) });
        var list = DungeonList(root, ListTop);
        var locked = root.Child("Locked").FullHeight(720, top: ListTop).Hidden();
        var (group, tabs) = (new ToggleGroup { NeedsOne = true }, root.Row(spacing: 8).Top(690, 66, y: 232));
        var categories = RovuvodeCategoriesViewModelProvider.TabCategories;
        // These keys measure the tab widths and also label the tabs. The Zip below joins category,
        // width and key by position, so all three sequences must keep the same order.
        string[] names = [.. categories.Select(category => $"RovuvodeScreen.Category{category}")];
        return root.Add(new RovuvodeScreenView
        {
            music = root.Add(new ScreenMusic(AudioManager.MusicType.Rovuvode)),
            closeButton = root.BackButton(),
            topPanel = root.CurrencyPanel(right: [TopPanelCurrency.Energy, TopPanelCurrency.Diamond]),
            titlePlace = root.Child("TitlePlace").DockTop(0),
            tabBar = tabs.Object,
            tabButtons = categories.Zip(ChoiceControlElements.TabWidths(166, names, textSize: 24), names).ToDictionary(place => place.First, place =>
            {
                var tab = tabs.TitleBarTab(place.Third, group).Center(place.Second, 66);
                tab.Label.AutoSize(14);
                tab.Object.Name = $"{place.First}";
                return tab;
            }),
            content = list.Object,
            lockedStateContainer = locked,
        });
    }

    static SceneObject Torch(ISceneElement wall)
    {
        var torch = wall.Child("Torch");
        torch.Paint(new Glow(0xFFB45A, .7f)).Center(350, 350, y: 66);
        torch.Prop("torch", zoom: .7f);
        return torch;
    }

    /// Places the two torches that decorate the screen with the list of dungeons: beside its tabs or behind them.
    static void PlaceTorches(SceneObject[] torches, bool isBesideTabs)
    {
        var (x, y) = isBesideTabs ? (450, 250) : (307, 228);
        // The first torch gets the negated x, so the pair stands symmetrically: at -450 and 450
        // beside the tabs, at -307 and 307 behind them.
        foreach (var (index, torch) in torches.Index()) torch.Top(0, 0, x: index == 0 ? -x : x, y: y);
    }

    /// A list of dungeons that begins at this distance from the upper edge of the screen.
    internal static PanelColumnsLayout DungeonList(ISceneElement parent, float top)
        => parent.Viewport().ResponsiveWidth(720, top, wide: PanelColumnsLayout.WideFrom).Child("Doors")
        .Add(new PanelColumnsLayout { PanelWidth = RovuvodeItemView.Width, Gap = 24, Padding = new(Top: 18, Bottom: 18) }).Scrolls();
}
