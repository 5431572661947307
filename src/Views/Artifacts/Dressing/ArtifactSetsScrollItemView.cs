/*
 * Draws one row of the artifact set list and calculates how high that row has to be. HeightFor
 * runs on a sample row before the list is laid out, while Show fills a row that already has its
 * height. Both take their text from Describe, so the measured text is the one displayed. The
 * button and its visibility depend on the set that Show stored last.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.GetMore;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Screens.Routing;
using Game.Widgets.Artifacts;
using Game.Wording;
using Game.Wording.Abilities;
using Infrastructure.Localization;
using Infrastructure.Wiring;

namespace Game.Artifacts.Dressing;

/// An artifact set with its bonus and a button that shows its artifacts.
public sealed class ArtifactSetsScrollItemView : Component
{
    public const float MinHeight = 112, Width = 600, TextWidth = 352;
    const float TextTop = 50, TextRoom = 48;

    /// The width for the name of an artifact set, which has a label with the set's rarity beside it.
    const float TitleRoom = 468;

    [Inject] readonly MapScreensManager router = null!;
    ArtifactSetData? set;

    public required SimpleBadgeView rarityLabel { get; init; }
    public required ArtifactSetCell artifactSetCell { get; init; }
    public required Label titleText { get; init; }
    public required Label descriptionText { get; init; }
    public required ActionButton actionButton { get; init; }

    /// <summary>
    /// Needs a set, so it may be read only after Show.
    /// </summary>
    GenericGetMoreRequestedSignal GetMoreRequest => new(GetMoreType.ArtifactSet, isInsufficientFunds: false, set!.Id);

    public static ArtifactSetsScrollItemView Build(SceneObject root)
    {
        root.Top(Width, MinHeight);
        var row = root.Paint(new RowBackground(RowState.Open)).Fill();
        return root.Add(new ArtifactSetsScrollItemView
        {
            artifactSetCell = row.ArtifactSetCell(82).TopLeft(x: 12, y: 16),
            rarityLabel = row.Tag("", Palette.Slate).TopRight(x: -12, y: 10),
            titleText = row.Text("", TextStyles.Strong(26)).Aligned(Align.Start).AutoSize(14),
            descriptionText = row.Text("", TextStyles.Quiet(20)).Wrapped().Aligned(Align.Start, Align.Start).TopLeft(TextWidth, 0, x: 108, y: TextTop),
            actionButton = row.ActionButton("GetMore.GetNow", Palette.Blue, textSize: 21).BottomRight(118, 50, x: -12, y: 12),
        });
    }

    /// The height of a row for this artifact set, which depends on its description.
    public float HeightFor(ArtifactSetData other)
    {
        // The label itself does the measuring, so this overwrites its text. Up to 48 of text
        // height fits into the minimum row; a description 72 high gives 112 + 24 = 136.
        descriptionText.Text = Describe(other);
        return MinHeight + Math.Max(0, descriptionText.Measure(TextWidth).Y - TextRoom);
    }

    public void Show(ArtifactSetData shown)
    {
        set = shown;
        rarityLabel.Init(shown.Rarity.Translate(), Palette.Rarity(shown.Rarity));
        artifactSetCell.LoadArtifactSet(shown);
        (titleText.Text, descriptionText.Text) = (shown.LocalizedName, Describe(shown));
        // The label's width is read after Init has given it the rarity text. A label 150 wide
        // leaves 468 - 150 = 318 for the name; one of 116 or less leaves the full 352.
        titleText.TopLeft(Math.Min(TextWidth, TitleRoom - rarityLabel.Object.SizeDelta.X), 36, x: 108, y: 12);
        // Uses the row's current height, so the row must be sized before Show. At the minimum of
        // 112 the text gets 112 - 50 - 8 = 54.
        descriptionText.Object.SizeDelta = new(TextWidth, Object.SizeDelta.Y - TextTop - 8);
        actionButton.Object.SetActive(router.HasRoute(GetMoreRequest));
    }

    /// <summary>
    /// The request is built at the click, so a row that has been filled again opens the set it
    /// shows now.
    /// </summary>
    protected override void OnCreate() => actionButton.Clicked += () => router.Open(GetMoreRequest);

    /// <summary>
    /// Sets with fewer than two pieces get no piece count in front of the bonus.
    /// </summary>
    static string Describe(ArtifactSetData set)
        => $"{(set.PieceCount < 2 ? "" : $"{GameConsts.Artifacts.SetsList.DescPrefix(set.PieceCount).With(':')} ")}{set.BonusStatus.DescriptionWithNoMarkup}";
}
