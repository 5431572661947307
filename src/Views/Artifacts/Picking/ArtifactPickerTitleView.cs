/*
 * Shows the heading above the artifacts of one set and passes its clicks on. Show stores the set
 * and fills in everything, ending with ShowMarks, which can also run alone when only the selection
 * has changed. Collapsing and selecting go to the picker by set id, while the tooltip and the
 * request for more artifacts need the set's data. Whether the picker is in sell mode decides which
 * of two buttons is available.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.GetMore;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Routing;
using Game.Screens.Tooltips;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Wiring;

namespace Game.Artifacts.Picking;

/// The heading of an artifact set in a list: its name, its bonus, and buttons to collapse the set, to select all its artifacts and to get more of them.
public sealed class ArtifactPickerTitleView : Component
{
    public const float Height = 74, Width = 626;

    [Inject] readonly ArtifactPickerViewModel picker = null!;
    [Inject] readonly IArtifactDataProvider sets = null!;
    [Inject] readonly ArtifactTooltips cards = null!;
    [Inject] readonly IInfoTooltipManager tooltips = null!;
    [Inject] readonly MapScreensManager router = null!;
    ArtifactSetData? set;
    /// <summary>
    /// Kept apart from set, which is null if no data is found for the id. Collapsing and selecting
    /// still work then.
    /// </summary>
    int setId;

    public required SpriteGraphic iconImage { get; init; }
    public required Label titleText { get; init; }
    public required Label descriptionText { get; init; }
    public required Button artifactSetButton { get; init; }
    public required ActionButton collapseButton { get; init; }
    public required ActionButton getMoreButton { get; init; }
    public required Button selectAllInSetButton { get; init; }
    public required SpriteGraphic selectionStateImage { get; init; }

    /// <summary>
    /// Accessories are requested by faction, other sets by their id. Reading this without a set
    /// fails, so callers check for one first.
    /// </summary>
    GenericGetMoreRequestedSignal GetMoreRequest => set!.SetType == ArtifactSetType.Accessories
        ? new(GetMoreType.Accessories, isInsufficientFunds: false, set.Faction)
        : new(GetMoreType.ArtifactSet, isInsufficientFunds: false, set.Id);

    public static ArtifactPickerTitleView Build(SceneObject root)
    {
        root.Top(Width, Height);
        var row = root.Paint(new RowBackground(RowState.Open)).Top(Width, Height - 8);
        var area = row.Child("Set").Add(new TouchArea()).Left(Width - 140, Height - 8);
        // This field and getMoreButton take up nearly the same place at the right. They don't
        // collide because the field is active only in sell mode and the button only outside it.
        var field = row.Child("SelectSet").Add(new TouchArea()).Right(58, 58, x: -68);
        var tick = field.Paint(new CheckBoxFrame()).Center(43, 43);
        return root.Add(new ArtifactPickerTitleView
        {
            iconImage = area.Icon("star", 48).Left(x: 9, y: 2),
            titleText = area.Text("", TextStyles.Strong(23)).Aligned(Align.Start).AutoSize(14).Left(420, 30, x: 66, y: 15),
            descriptionText = area.Text("", TextStyles.Quiet(17)).Aligned(Align.Start).Shortened().Left(420, 26, x: 66, y: -13),
            artifactSetButton = area.Touchable().WithClickSound(),
            getMoreButton = row.IconButton("plus", Palette.Green, iconSize: 30).Right(52, 50, x: -70, y: 1).Named("General.GetMore"),
            selectAllInSetButton = field.Touchable().WithClickSound(),
            selectionStateImage = tick.Icon("tick", 45).Move(x: 6, y: 1),
            collapseButton = row.IconButton("arrow", Palette.Slate, iconSize: 26).Right(52, 50, x: -9, y: 1),
        });
    }

    public void Show(int shownSetId)
    {
        (setId, set) = (shownSetId, sets.GetSetData(shownSetId));
        iconImage.ShowIcon(set?.Sprite ?? "help");
        // The number of pieces is added only for sets of two or more.
        titleText.Text = set is null ? "" : set.LocalizedName + (set.PieceCount > 1 ? $" ({GameConsts.Artifacts.SetsList.DescPrefix(set.PieceCount)})" : "");
        // The label has a single line of 26 in height, so line breaks in the bonus become spaces.
        descriptionText.Text = set?.BonusStatus.DescriptionWithNoMarkup.Replace('\n', ' ') ?? "";
        collapseButton.Icon.Object.Rotation = picker.IsCollapsed(setId) ? -90 : 90;
        // The order matters: the check for null has to precede GetMoreRequest, which reads the
        // set. A missing data provider counts as not being in sell mode.
        getMoreButton.Object.SetActive(picker.DataProvider?.IsInSellMode != true && set is not null && router.HasRoute(GetMoreRequest));
        ShowMarks();
    }

    public void ShowMarks()
    {
        // The selection state is fetched only in sell mode. getMoreButton is not touched here, so
        // entering or leaving sell mode calls for Show.
        if (selectAllInSetButton.Object.SetActiveState(picker.DataProvider?.IsInSellMode == true)) selectionStateImage.Show(picker.GetSelectionState(setId));
    }

    protected override void OnCreate()
    {
        // The handlers are attached once and read setId and set at the click, so they follow
        // whichever set Show stored last.
        collapseButton.Clicked += () => picker.OnCollapseClicked(setId);
        selectAllInSetButton.Clicked += () => picker.OnSelectAllInSetClicked(setId);
        getMoreButton.Clicked += () => router.Open(GetMoreRequest);
        artifactSetButton.Clicked += () =>
        {
            // Without data for the set there is nothing to describe, and the click has no effect.
            if (set is not null) tooltips.ShowTooltipUsingPayload(new(iconImage.Object, cards.ForSet(set)));
        };
    }
}
