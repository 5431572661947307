using Game;
using Game.Altars;
using Game.Heroes.Card;
using Game.Wording;
using Infrastructure.Localization;
using Tests.Screens;

namespace Tests.Heroes;

public sealed class HeroCardSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        Card("HeroCard", CardViewMode.Editable) with { Opening = game => OpenWithAltars(game, new HeroCardShowSuggestionInitialState(Advice())) },
        Card("HeroCard-Stats", CardViewMode.Editable) with { Then = game => game.Tap("Tongue#2").Tap("HeroTagView") },
        Card("HeroCard-Tavern", CardViewMode.Tavern),
        Card("HeroCard-Shards", CardViewMode.Shards),
    ];

    static HeroUpgradeSuggestion Advice() => new(HeroUpgradeSuggestionType.RankUp,
        "HeroCard.Suggestions.RankUp.Title".Translate(), "HeroCard.Suggestions.RankUp.Desc".Translate(), "HeroCard.Suggestions.RankUp.ButtonText".Translate());

    static Sample Card(string name, CardViewMode mode) => new(HeroCardScene.Name)
    {
        Name = name,
        Opening = game => game.OpenCard(mode == CardViewMode.Editable ? game.Army()[1] : game.Preview("seraphine"), mode, game.Army()),
    };

    static void OpenWithAltars(PlayedGame game, IHeroCardInitialState state)
    {
        game.Hear<AltarOpenSignal>();
        game.OpenCard(game.Army()[1], CardViewMode.Editable, game.Army(), state);
    }
}
