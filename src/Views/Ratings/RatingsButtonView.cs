/*
 * Builds a star button with a small plate for the number of ratings, and opens the ratings screen
 * on a click. Build creates the parts; Init then fills them for one hero and stores the state that
 * the click handler sends in its signal. Until Init has run, a click does nothing.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Art;
using Game.Characters;
using Game.Heroes.Card;
using Game.Kit;
using Game.Screens.Tooltips;
using Infrastructure.Formatting;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Infrastructure.Formatting.NumbersExtensionMethods.GameStringShortenFormatCondition;

namespace Game.Ratings;

/// The button that opens the ratings that players have given a hero. Shows their number.
public sealed class RatingsButtonView : Component
{
    [Inject] readonly IProjectContextSignalBus signals = null!;
    [Inject] readonly IHeroRatingsDataManager ratingsData = null!;

    CharacterRatingsScreenView.State? state;

    public required Button button { get; init; }
    public required SpriteGraphic plate { get; init; }
    public required Label ratingsCountText { get; init; }

    public static RatingsButtonView Build(ISceneElement parent)
    {
        var button = parent.IconButton("star", Palette.Blue, iconSize: 42).Center(62, 62).Named("HeroCard.Rating.Title");
        var plate = button.Plate("").Below(76, 28, gap: -8);
        var count = plate.Text("", TextStyles.Bright(20)).AutoSize(12).Fill(sides: 4, ends: 0);
        return button.Object.Add(new RatingsButtonView { button = button, plate = plate, ratingsCountText = count });
    }

    public void Init(ICharacter character, CardViewMode viewMode, bool shouldHideIfNoRatings)
    {
        state = new(character, viewMode);
        var count = ratingsData.GetRatingsCountForCharacter(character.BaseId);
        // A hero who can't be rated has no button. With a count of 0 the button stays, unless
        // shouldHideIfNoRatings is set, but the plate is hidden.
        Object.SetActive(HeroRatingsViewModel.IsRated(character.BaseData) && (count > 0 || !shouldHideIfNoRatings));
        plate.Object.SetActive(count > 0);
        // Keeps at most one decimal place, so that the text fits the narrow plate.
        ratingsCountText.Text = count.ToGameString(From1K, maxDecimalPlaces: 1);
    }

    protected override void OnCreate() => button.Clicked += () =>
    {
        if (state is not null) signals.Fire(new ShowCharacterRatingsScreenSignal(state));
    };
}
