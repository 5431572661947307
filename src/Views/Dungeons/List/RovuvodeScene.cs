using Engine;
using Engine.Building;
using Engine.Input;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Widgets.Audio;
using Game.Widgets.Lists;
using Game.Widgets.Toggles;

namespace Game.Dungeons.List;

public static class RovuvodeScene
{
    public const string Name = "RovuvodeScene";

    const float ListTop = 316;

    [Scene(Name)]
    public static RovuvodeScreenView Build(SceneObject root)
    {
        root.Fill();
        root.Landscape("dungeon").Solid();
        var list = Doors(root, ListTop);
        var locked = root.Child("Locked").Tall(720, top: ListTop).Hidden();
        var (group, tabs) = (new ToggleGroup { NeedsOne = true }, root.Row(spacing: 8).Top(690, 66, y: 232));
        var categories = RovuvodeCategoriesViewModelProvider.WithTabs;
        string[] names = [.. categories.Select(category => $"RovuvodeScreen.Category{category}")];
        return root.Add(new RovuvodeScreenView
        {
            music = root.Add(new ScreenMusic(AudioManager.MusicType.Rovuvode)),
            closeButton = root.BackButton(),
            topPanel = root.Purse(right: [TopPanelCurrency.Energy, TopPanelCurrency.Diamond]),
            titlePlace = root.Child("TitlePlace").Head(0),
            tabBar = tabs.Object,
            tabButtons = categories.Zip(ChoiceWords.TabWidths(166, names, textSize: 24), names).ToDictionary(place => place.First, place =>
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

    /// A list of them, from so far below the upper edge.
    internal static PanelColumns Doors(IPlaced at, float top) => at.Viewport().Broad(720, top, broad: PanelColumns.Broad).Child("Doors")
        .Add(new PanelColumns { PanelWidth = RovuvodeItemView.Width, Gap = 24, Padding = new(Top: 18, Bottom: 18) }).Scrolls();
}
