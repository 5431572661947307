/*
 * Shows one area's rating as a row and lets the player rate it. Init takes the hero's ratings and
 * one item, redraws the row and keeps both for the button. A click either pops up the reason for a
 * refusal or fires the signal for the rating dialog, whose callback passes the stars to the
 * ratings. HeroRatingTopicView creates rows from Template and calls Init again at each refresh.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Art;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.StaticData.Colors;
using Game.Widgets.FloatingLabels;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;

namespace Game.Ratings;

/// The rating of a hero for one area of the game, such as the campaign or the arena: the average of all players and the player's own stars.
public sealed class HeroRatingItemView : Component
{
    public static readonly TemplateInstantiator<HeroRatingItemView> Template = new(Build);

    [Inject] readonly IColorsLibrary colors = null!;
    [Inject] readonly IQuickLabelPopper labels = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    (HeroRatingsViewModel Ratings, HeroRatingItemViewModel Item)? shown;

    public required SpriteGraphic icon { get; init; }
    public required Label title { get; init; }
    public required Label countText { get; init; }
    public required SpriteGraphic totalColor { get; init; }
    public required Label totalText { get; init; }
    public required SceneObject loading { get; init; }
    public required SpriteGraphic ownStars { get; init; }
    public required Label ownText { get; init; }
    public required ActionButton rateButton { get; init; }

    /// <summary>
    /// Runs repeatedly on the same row, possibly with another item, so it must also hide or empty
    /// what no longer applies.
    /// </summary>
    public void Init(HeroRatingsViewModel ratings, HeroRatingItemViewModel item)
    {
        shown = (ratings, item);
        var isRated = item.Raters > 0;
        icon.ShowIcon(item.Area.Icon);
        title.Text = item.TitleText;
        // With raters, shows their number. Without any, it says so only once the ratings are
        // loaded; while they are loading or after a failure the text stays empty, since the number
        // isn't known.
        countText.Text = isRated ? "HeroCard.Ratings".Translate(("count", item.Raters.ToGameString()))
            : ratings.State == HeroRatingsViewModel.Progress.Loaded ? "HeroCard.Rating.None".Translate()
            : "";
        // The spinner and the average share one place, so exactly one of them is active:
        // SetActiveState returns the state it was given, and the average takes the opposite.
        totalColor.Object.SetActive(!loading.SetActiveState(ratings.State == HeroRatingsViewModel.Progress.Loading));
        totalColor.Show(new TagBackground(colors.GetColor(HeroRatingItemViewModel.GetRatingColor(item.Average)).ToRgbColor()));
        // One decimal in the format of the game's language, so 4.5 may read "4.5" or "4,5".
        // Without raters there is no average to show, hence the dash.
        totalText.Text = isRated ? item.Average.ToString("0.0", Texts.Language.GetCulture()) : "–";
        // A user rating of 0 means that the player hasn't rated this area; stars and text are then
        // left out.
        if (ownStars.Object.SetActiveState(item.UserRating > 0)) ownStars.Show(new StarRow(item.UserRating, Ascended: 0));
        ownText.Text = item.UserRating > 0 ? "HeroCard.Rating.Rated".Translate(("userRating", item.UserRating)) : "";
        rateButton.Object.SetActive(ratings.ShouldShowRateButton);
        // Affects the look, while the click handler still runs its own check, so a button that
        // looks disabled can explain why.
        rateButton.SetInteractableAppearance(ratings.CanRate(item));
    }

    protected override void OnCreate() => rateButton.Clicked += () =>
    {
        // Does nothing before the first Init. The pair is read at the click and captured by the
        // callback, so the vote reaches the item for which the dialog was opened, even if the row
        // shows another by then.
        if (shown is not var (ratings, item)) return;
        if (ratings.GetRefusalText(item) is { } reason) labels.PopQuickLabel(this, reason, playSound: true);
        else signals.Fire(new ShowHeroRatingsDialogSignal(ratings.Character, item.TitleText, item.UserRating, stars => ratings.OnRated(item, stars)));
    };

    static HeroRatingItemView Build(SceneObject root)
    {
        var row = root.DockTop(124).ListRow(height: 124);
        // Spans 366 to 458, with its middle at 412. The spinner, 44 wide at 390, has the same
        // middle, so move both together.
        var total = row.Child("Average").Add(new SpriteGraphic()).Left(92, 60, x: 366, y: 4);
        return root.Add(new HeroRatingItemView
        {
            icon = row.Icon("star", 88).Left(x: 12, y: 3),
            title = row.Text("", TextStyles.Strong(26)).Aligned(Align.Start).Wrapped().AutoSize(16).TopLeft(250, 46, x: 110, y: 8),
            countText = row.Text("", TextStyles.Quiet(20)).Aligned(Align.Start).AutoSize(14).TopLeft(250, 28, x: 110, y: 52),
            ownText = row.Text("", TextStyles.Strong(20) with { Color = Palette.Better }).Aligned(Align.Start).AutoSize(14).TopLeft(250, 28, x: 110, y: 80),
            totalColor = total,
            totalText = total.Text("", TextStyles.Bright(32)).Fill(),
            loading = row.Spinner(44).Left(x: 390, y: 4).Object,
            ownStars = row.Child("OwnStars").Add(new SpriteGraphic()).BottomRight(140, 26, x: -12, y: 12),
            rateButton = row.ActionButton("HeroCard.Rating.Rate", Palette.Blue, textSize: 25).TopRight(140, 62, x: -12, y: 20),
        });
    }
}
