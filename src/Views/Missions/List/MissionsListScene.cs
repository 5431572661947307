/*
 * Builds the scene of the quest screen and hands its elements to a MissionsListView, which fills
 * them and decides what is visible. Elements that share a place are switched there: the two header
 * items, and the list and the "Done" panel in the field below. The controller opens the scene by
 * the same Name with which Build is registered.
 */
using Engine;
using Engine.Building;
using Game.Art;
using Game.Bars;
using Game.Currencies;
using Game.Kit;
using Game.Widgets.Badges;
using Game.Widgets.Lists;

namespace Game.Missions.List;

public static class MissionsListScene
{
    public const string Name = "MissionsListScene";

    const float HeadHeight = 155, TabBarHeight = 172;

    [SceneBuilder(Name)]
    public static MissionsListView Build(SceneObject root)
    {
        root.Landscape("notice-board").BlockTouches();
        var page = root.Child("Page").FullHeight(720);
        page.BigTitle("MainTabBar.Quests", size: 93, arch: 8).Top(400, 140, x: 14, y: 132);
        page.Figure("osric", height: 172).TopLeft(x: -14, y: 10);
        // The tabs must be in the order of MissionsListView.Types, since the view uses the index
        // of a tab to look up its quest type.
        var (sheet, tabs) = page.Sheet(tabWidth: 151, "Missions.Daily", "Missions.Weekly", "Missions.Monthly", "Missions.Path");
        sheet.ResponsiveWidth(699, top: 345, bottom: -46);
        var header = sheet.Child("Head").DockTop(HeadHeight, left: 27, right: 27, y: 28);
        // The header ends at 28 + 155 = 183 and the field starts at 42 + 155 = 197, which leaves a
        // gap of 14.
        var field = sheet.SunkField().Fill(sides: 24, top: 42 + HeadHeight, bottom: 30);
        // The list has a single template, so the view can expect a MissionsListItem in each row.
        var list = field.SmartScroll(spacing: 11, new TemplateInstantiator<Component>(MissionsListItem.Build)).Fill(sides: 0, ends: 5);
        (list.TopPadding, list.bottomPadding) = (14, TabBarHeight);
        var done = field.Child("Done").Fill().Hidden();
        done.Icon("trophy", 150).Top(y: 60);

        // One badge controller per entry of Types, taken from the tab with the same index.
        return root.Add(new MissionsListView
        {
            tabs = tabs,
            tabBadges = [.. Enumerable.Range(0, MissionsListView.Types.Length).Select(index => tabs[index].Badges())],
            smartScroll = list,
            completeAllMissionsListItem = CompleteAllMissionsListItem.Build(header),
            progressionSliderView = ProgressionSliderView.Build(header),
            progressionCompletedContainer = done,
            progressionCompletedText = done.Text("", TextStyles.Strong(29)).Wrapped().AutoSize(18).Top(520, 110, y: 224),
            advancedMissionsButton = done.ActionButton("Quests.Progress.AdvancedMissionsButton", Palette.Yellow, textSize: 36).AsDefault().Top(400, 92, y: 350),
            currencyPanel = root.CurrencyPanel(right: [TopPanelCurrency.Energy, TopPanelCurrency.Gold, TopPanelCurrency.Diamond]),
        });
    }
}
