/*
 * Supplies the two rating scenes as samples for the inherited scene tests, each opened on the
 * first hero of the army, after Prepare has signed the game in.
 */
using Game.Heroes.Card;
using Game.Ratings;
using Game.Wording;
using Infrastructure.Localization;
using Tests.Heroes;
using Tests.Screens;

namespace Tests.Ratings;

public sealed class RatingSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        new(CharacterRatingsScene.Name, game => new CharacterRatingsScreenView.State(game.Army()[0], CardViewMode.Editable))
        {
            // The ratings come in after the screen opens, so the sample waits for them to arrive.
            Then = game => game.Until(() => !game.AwaitsRatings, "see the ratings"),
        },
        new(HeroRatingDialogScene.Name, game => new ShowHeroRatingsDialogSignal(game.Army()[0], "HeroCard.Rating.ArenaDefense".Translate(), existingRating: 3, callback: null)),
    ];

    protected internal override void Prepare(PlayedGame game) => game.SignIn();
}
