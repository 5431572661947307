using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Kit;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Infrastructure.Wiring;

namespace Game.PartySelection;

/// Shows how many stars the heroes selected to work in a building have together, and how many the building needs. Numbers that are too low are red.
public sealed class PartySummaryRequirementsView : Component
{
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    IPartySummaryRequirementsViewModel? viewModel;

    public required Button button { get; init; }
    public required Label normalStarsText { get; init; }
    public required Label ascendedStarsText { get; init; }

    public static PartySummaryRequirementsView Build(ISceneElement parent)
    {
        var panel = parent.DarkPanel().Center(150, 84);
        return panel.Object.Add(new PartySummaryRequirementsView
        {
            button = panel.Clickable(),
            normalStarsText = Row(StarSprites.StarsByRank(CharacterStarRanks.Gold).Active, y: 18),
            ascendedStarsText = Row(StarSprites.ascendedSprite, y: -18),
        });

        Label Row(StaticSprite star, float y)
        {
            var row = panel.Child("Stars").Center(150, 34, y: y);
            row.Paint(star).Left(34, 34, x: 10);
            return row.Text("", TextStyles.Bright(25)).Right(96, 34, x: -8);
        }
    }

    /// Shows how many stars the workers selected for a building have together, and how many the building needs. Null hides the view.
    public void Init(IPartySummaryRequirementsViewModel? model)
    {
        Object.SetActive((viewModel = model) is not null);
        ListenUntilNext(() => model?.OnRefreshNeeded += Refresh, () => model?.OnRefreshNeeded -= Refresh);
    }

    protected override void OnCreate() => button.Clicked += () => tooltips.ShowTooltipUsingPayload(new(Object, viewModel!.GetTooltipProperties()));

    void Refresh()
    {
        Show(normalStarsText, viewModel!.NormalStarsRequirement);
        Show(ascendedStarsText, viewModel.AscendedStarsRequirement);
    }

    static void Show(Label label, (int Current, int Required) stars)
        => label.Says($"{stars.Current}/{stars.Required}").Style =
            label.Style with { Color = stars.Current < stars.Required ? TextStyles.UnaffordableColor : Palette.Cream };
}
