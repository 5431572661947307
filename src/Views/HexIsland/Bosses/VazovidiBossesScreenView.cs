/*
 * Runs a screen with two tabs, the list of bosses and a guide to artifact sets, and builds its
 * scene. VazovidiBossesScene creates the layout and hands its parts to the view. OnCreate prepares
 * the row manager and shows the chosen tab, while the rows themselves are made by RebuildList
 * whenever the screen gains focus, the difficulty changes or a tile is completed. A click on a row
 * goes to StageClicked, which checks the island's state again before it sends a signal.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Art;
using Game.Artifacts;
using Game.Dungeons.Levels;
using Game.Guides;
using Game.Kit;
using Game.Pools;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Stages;
using Game.Widgets.Lists;
using Game.Wording;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.HexIsland.Bosses;

/// Shows the bosses of the current Mystery Island, and the artifact sets that its bosses and those of future islands can drop.
public sealed class VazovidiBossesScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    /// <summary>
    /// ArtifactSets is the index of the second tab and must match the order of the tab names in
    /// VazovidiBossesScene.
    /// </summary>
    const int ArtifactSets = 1, RowPool = 6;

    [Inject] readonly IVazovidiManager island = null!;
    [Inject] readonly IVazovidiDifficultyHolder shown = null!;
    [Inject] readonly VazovidiCycleConfigObject config = null!;
    [Inject] readonly VazovidiBossStageItemViewModel.Factory items = null!;
    [Inject] readonly VazovidiStageInfoViewModel.Factory stageInfos = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;
    TemplateListItemManager<StageLadderRowView> rows = null!;

    public required Label subtitleText { get; init; }
    public required Tabs tabs { get; init; }
    public required SceneObject listPlace { get; init; }
    public required PanelColumnsLayout list { get; init; }
    public required GuidePresenterView artifactSetsGuidePresenter { get; init; }

    public override bool IsSingleInstance => true;

    /// Selects the tab with the Mystery Island's bosses when the screen is opened. Not called when the player returns to the screen from a boss's stage.
    public void UpdatePayload(VoidPayload payload) => tabs.Chosen = 0;

    protected override void OnCreate()
    {
        // The row manager must exist before RebuildList first runs, since that starts by deleting
        // all rows.
        rows = new(StageLadderRowView.Template, list.Object, RowPool);
        tabs.Changed += ShowTab;
        // Applies the initial tab directly, so that only one of the two areas is visible from the
        // start.
        ShowTab(tabs.Chosen);
    }

    protected override void OnEnable()
    {
        ListenWhileOn<VazovidiDifficultyChangedSignal>(RebuildList);
        ListenWhileOn<VazovidiTileMarkedCompletedSignal>(RebuildList);
    }

    /// <summary>
    /// Fills the list for the first time too, as OnCreate leaves it empty. On a return from another
    /// screen, the rows pick up changed progress.
    /// </summary>
    protected override void OnGainedFocus() => RebuildList();

    /// <summary>
    /// Exactly one of the two areas is active. The guide is loaded anew each time its tab is shown,
    /// so its sets follow the current cycle.
    /// </summary>
    void ShowTab(int tab)
    {
        listPlace.SetActive(tab != ArtifactSets);
        artifactSetsGuidePresenter.Object.SetActive(tab == ArtifactSets);
        if (tab == ArtifactSets) artifactSetsGuidePresenter.LoadGuideData(ArtifactSetsGuide(), shouldForceRefresh: true);
    }

    /// <summary>
    /// Replaces all rows instead of updating them, because their view models don't change after
    /// creation.
    /// </summary>
    void RebuildList()
    {
        subtitleText.Text = shown.Difficulty.Translate();
        rows.DeleteAll();
        // IDs are compared by character code, independent of the player's language. Digits
        // therefore count one by one: "b10" comes before "b2".
        foreach (var tile in island.CurrentMap.Bosses.OrderBy(tile => tile.Stage!.StageID, StringComparer.Ordinal))
        {
            var item = items.Create(tile);
            // Unlocked and locked rows share one handler, since StageClicked itself decides what a
            // click does.
            rows.CreateItem().Init(item, onEnter: () => StageClicked(tile),
                place => ShowSet(place, item.PossibleArtifactSets), whenLocked: () => StageClicked(tile));
        }
        list.ShowFromTop();
    }

    /// Shows the artifact sets between the boss's name and the artifacts' ranks.
    static void ShowSet(SceneObject place, IEnumerable<ArtifactSetData> sets) =>
        place.Text(GameConsts.GeneralStrings.Commas(sets.Select(set => $"{set.InlineSprite} {set.LocalizedName}")), TextStyles.Bright(22))
            .Rich().Aligned(Align.Start).AutoSize(15).TopLeft(290, 32, y: -44);

    /// Opens the dialog of a boss on the Mystery Island. If the player can't reach him yet, shows his position on the island's map.
    void StageClicked(VazovidiMapTileData tile)
    {
        // The cycle is checked first: once it has ended, a click on any boss leads to the message
        // about that, even if the tile is reachable. Availability is asked again here rather than
        // taken from the row, which may be older.
        if (!island.IsCycleValid()) signals.TryFire(new VazovidiShowForceCloseDialogSignal());
        else if (island.IsTileAvailable(tile.Position, isTileReplayable: true)) signals.Fire(new ShowBattleStageInfoSignal(stageInfos.Create(tile)));
        else
        {
            // Closes this screen before the map is asked to move to the tile.
            Close();
            signals.TryFire(new VazovidiFocusOnTileSignal(tile.Position));
        }
    }

    /// <summary>
    /// Builds the guide from an introduction and two lists of set IDs, one for the current cycle
    /// and one for the others.
    /// </summary>
    GuideDataObject ArtifactSetsGuide()
    {
        // These IDs are also excluded from the second list. If the current cycle has the sets 1
        // and 2 and the configured cycles together have 1, 2, 3 and 4, the second list contains 3
        // and 4.
        int[] now = [.. SetsOf(island.CurrCycleData)];
        return new()
        {
            guideTitle = "Quests.BossTypeTooltip.MysteryIsland.Title",
            topics =
            [
                new() { type = GuideTopicType.Textual, topicDescription = "Vazovidi.ArtifactSetsScreenDesc", isAlwaysExpanded = true },
                Sets("Vazovidi.ArtifactsSetsScreen.CurrCycle", now),
                Sets("Vazovidi.ArtifactSetsScreen.UpcomingCycle", [.. config.cycles.SelectMany(SetsOf).Distinct().Except(now)]),
            ],
        };

        // Several bosses of a cycle can share a set, which is then listed once.
        static IEnumerable<int> SetsOf(CycleData cycle) => cycle.Bosses.Select(boss => boss.Set.Id).Distinct();

        static GuideTopicDataObject Sets(string name, int[] sets)
            => new() { type = GuideTopicType.ArtifactSetRecommendation, name = name, artifactSetIds = sets, isAlwaysExpanded = true };
    }
}

/// <summary>
/// Builds the screen's objects under the scene name that the UI controller and the installer also
/// use.
/// </summary>
public static class VazovidiBossesScene
{
    public const string Name = "VazovidiBossesScene";
    const float Top = 330;

    [SceneBuilder(Name)]
    public static VazovidiBossesScreenView Build(SceneObject root)
    {
        root.Landscape("beach").BlockTouches();
        root.TopShade();
        root.SceneTitle("Quests.BossTypeTooltip.MysteryIsland.Title");
        var (sheet, tabs) = root.Child("Page").ResponsiveWidth(712, Top, wide: 1424)
            .Sheet(tabWidth: 240, "Vazovidi.BossStage", "RovuvodeScreen.CategoryArtifacts");
        sheet.Fill();
        // Both areas fill the same sheet and would overlap if both were active; the view's ShowTab
        // switches between them.
        var place = sheet.Child("Bosses").Fill(sides: 16, ends: 16);
        var guide = sheet.Child("Sets").Fill(sides: 24, ends: 20);
        return root.Add(new VazovidiBossesScreenView
        {
            closeButton = root.BackButton(),
            subtitleText = root.Text("", TextStyles.Bright(26)).Top(400, 34, y: 206),
            tabs = tabs,
            listPlace = place,
            list = place.Viewport().Fill().Child("Ladder")
                .Add(new PanelColumnsLayout { PanelWidth = StageLadderRowView.Width, Gap = 14, Padding = new(Top: 10, Bottom: 10) }).Scrolls(),
            artifactSetsGuidePresenter = GuidePresenterView.Build(guide, width: 640),
        });
    }
}
