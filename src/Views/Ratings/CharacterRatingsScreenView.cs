using Engine;
using Engine.Input;
using Engine.Typography;
using Game.Characters;
using Game.Guides;
using Game.Heroes.Card;
using Game.Kit;
using Game.Screens;
using Game.Screens.Controllers;

namespace Game.Ratings;

/// Shows how players have rated a hero for the different parts of the game, such as the arena.
public sealed class CharacterRatingsScreenView : PresentableScreen, IUIControllerView<CharacterRatingsScreenView.State>
{
    State? state;

    public sealed record State(ICharacter character, CardViewMode viewMode);

    public required Button backButton { get; init; }

    /// The place for the hero beside the ratings that players have given him. Only visible in wide windows.
    public required SceneObject hostPlace { get; init; }
    public required HeroCell hero { get; init; }
    public required Label heroName { get; init; }
    public required GuidePresenterView ratingTopicView { get; init; }

    public override bool IsSingleInstance => true;

    public override object? SaveState() => state;
    public override void LoadState(object saved) => UpdatePayload((State)saved);

    public void UpdatePayload(State payload)
    {
        var (character, viewMode) = state = payload;
        hero.Show(character);
        hostPlace.Clear().Host(character.CharClass);
        heroName.Text = character.DisplayName;
        GuideTopicDataObject topic = new()
        {
            type = GuideTopicType.HeroRating,
            topicDescription = "HeroCard.Rating.Description",
            character = character,
            isAlwaysExpanded = true,
            metadata = viewMode,
        };
        ratingTopicView.LoadGuideData(new() { topics = [topic] });
    }

    protected override void OnCreate() => backButton.Clicked += Close;
}
