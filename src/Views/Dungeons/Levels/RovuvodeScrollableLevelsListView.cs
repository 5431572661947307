using Engine;
using Engine.Building;
using Game.Campaign;
using Game.Campaign.Difficulties;
using Game.Currencies;
using Game.Pools;
using Game.Rewards;
using Game.Stages;
using Game.Widgets.Artifacts;
using Game.Widgets.Lists;
using Game.Widgets.Toggles;
using Infrastructure.Wiring;

namespace Game.Dungeons.Levels;

/// The list of a dungeon's levels. Initially scrolls to the highest unlocked one.
public sealed class RovuvodeScrollableLevelsListView : Component
{
    const int RowPool = 20;

    /// The widths of the list of dungeon levels in normal and in wide windows, including the light of the torches beside its rows.
    const float Width = 840, Wide = PanelColumnsLayout.WideFrom + 110;

    /// The padding above and below the list of dungeon levels. RoomForPicker is added below it, where the difficulty button covers the list.
    const float Ends = 18, RoomForPicker = 94;

    [Inject] readonly RovuvodeScrollableLevelsListViewModel viewModel = null!;
    TemplateListItemManager<StageLadderRowView> rows = null!;
    (RovuvodeType Type, SagaDifficulty Difficulty, int Torches) lit;

    public required SceneObject place { get; init; }
    public required PanelColumnsLayout list { get; init; }
    public required SagaDifficultyPickerView difficultyPicker { get; init; }

    /// Creates the list of a dungeon's levels, at the distance `top` from the upper edge of `root`. Its scene must bind the view models of the list and of
    /// the difficulties.
    public static RovuvodeScrollableLevelsListView Build(SceneObject root, float top)
    {
        var place = root.Viewport().ResponsiveWidth(Width, top, wide: Wide).Object;
        var list = place.Child("Levels").Add(new PanelColumnsLayout { PanelWidth = StageLadderRowView.Width, Gap = 14 }).Scrolls();
        var difficulties = root.Child("Difficulties").Fill().FromEdgeToEdge();
        var picker = difficulties.DifficultyPicker(difficulties.PickerButton().BottomLeft(267, 69, x: 22, y: 20));
        return root.Add(new RovuvodeScrollableLevelsListView
        {
            place = place,
            list = list,
            difficultyPicker = picker,
        });
    }

    /// The position of the upper edge of the list with the dungeon's levels.
    public float Top { set => place.ResponsiveWidth(Width, value, wide: Wide); }

    public void InitComponent(RovuvodeLevelsState state, TopPanelState topPanelState)
    {
        viewModel.Init(state, topPanelState);
        FocusOnRelevantLevel();
    }

    public void FocusGained()
    {
        FocusOnRelevantLevel();
        if (difficultyPicker.IsOn) difficultyPicker.ResetState();
    }

    protected override void OnCreate()
    {
        rows = new(StageLadderRowView.Template, list.Object, RowPool);
        Listen(() => viewModel.OnRefreshUIRequested += RefreshUI, () => viewModel.OnRefreshUIRequested -= RefreshUI);
    }

    void RefreshUI()
    {
        rows.DeleteAll();
        var firstNew = TorchesBefore();
        foreach (var (index, level) in viewModel.ItemViewModels.Index())
            rows.CreateItem().Init(level, () => viewModel.LevelSelected(level.Level),
                loot => ShowLoot(loot, level), flaresUp: !level.IsLocked && index >= firstNew);
        difficultyPicker.Object.SetActive(viewModel.RovuvodeType.SupportsDifficulties);
        list.Padding = new(Top: Ends, Bottom: Ends + (viewModel.RovuvodeType.SupportsDifficulties ? RoomForPicker : 0));
        list.ShowFromTop();
    }

    /// The number of unlocked dungeon levels, each marked by a lit torch, when this list was last shown. MaxValue if another dungeon or difficulty was shown,
    /// so that no torch is animated.
    int TorchesBefore()
    {
        var (before, levels) = (lit, viewModel.ItemViewModels);
        lit = (viewModel.RovuvodeType, levels.Count > 0 ? levels[0].Difficulty : default, levels.Count(level => !level.IsLocked));
        return before.Torches > 0 && (before.Type, before.Difficulty) == (lit.Type, lit.Difficulty) ? before.Torches : int.MaxValue;
    }

    static void ShowLoot(SceneObject place, RovuvodeLevelListItemViewModel level)
    {
        switch (level.Category)
        {
            case RovuvodeCategory.Artifacts: break;
            case RovuvodeCategory.Accessories:
                var icons = place.AccessoryIcons();
                icons.Left(294, 90, x: -14).Object.Scale = new(.66f);
                icons.Init(level.RovuvodeType.ToFactionGroup()!.Value, level.PossibleArtifactTypes);
                break;
            case RovuvodeCategory.Phantom or RovuvodeCategory.SeasonalBoss:
                WavesCounterView.Build(place).TopLeft(190, 44, y: -38).Init(level.Level.StageData, level.Difficulty);
                place.SimpleRewards().Left(290, 84).LoadRangedRewards(level.RangedRewards.OrderBy(ranged => ranged.reward.itemId));
                break;
            default:
                place.SimpleRewards().Left(290, 84).LoadRewards(level.Rewards.OrderBy(reward => reward.itemId));
                break;
        }
    }

    void FocusOnRelevantLevel() => list.ScrollTo(viewModel.LevelToFocus);
}
