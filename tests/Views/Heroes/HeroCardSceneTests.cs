/*
 * Lists the states of the hero card that SceneTests goes through as samples. Each sample names its
 * scene and carries an Opening that brings up the card once a game is running; Card builds the
 * common ones, and "with" swaps the opening or adds a step.
 */
using Game.Altars;
using Game.Characters;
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
        new(HeroCardScene.Name) { Name = "HeroCard-Summon", Opening = OpenWithShards },
        new(HeroCardScene.Name) { Name = "HeroCard-Boss", Opening = OpenSpider },
    ];

    /// <summary>
    /// Called inside the sample's Opening, so the texts are translated when the card opens and not
    /// when the samples are listed.
    /// </summary>
    static HeroUpgradeGenericSuggestionModel Advice() => new(HeroUpgradeSuggestionType.RankUp,
        "HeroCard.Suggestions.RankUp.Title".Translate(), "HeroCard.Suggestions.RankUp.Desc".Translate(), "HeroCard.Suggestions.RankUp.ButtonText".Translate());

    /// <summary>
    /// An editable card shows the second strongest hero of the army, the other modes a preview. The
    /// army is passed along as the list of heroes.
    /// </summary>
    static Sample Card(string name, CardViewMode mode) => new(HeroCardScene.Name)
    {
        Name = name,
        Opening = game => game.OpenCard(mode switch
        {
            CardViewMode.Editable => game.Army()[1],
            CardViewMode.Shards => game.Preview("zephyra"),
            _ => game.Preview("seraphine"),
        }, mode, game.Army()),
    };

    static void OpenSpider(PlayedGame game)
        => game.OpenCard(game.Kingdom.Get<ICharacterFactory>().CreateCharacterForPreview(367, isDragon: false), CardViewMode.PreBattlePreview);

    static void OpenWithShards(PlayedGame game)
    {
        var hero = game.Preview("redtide");
        // Gives exactly the number of shards that the hero costs, before the card opens, so it
        // shows him with enough of them.
        game.Kingdom.Get<IPlayerShardsManager>().AddShards(hero.BaseId, hero.BaseData.ShardsCost);
        game.OpenCard(hero, CardViewMode.Shards);
    }

    static void OpenWithAltars(PlayedGame game, IHeroCardInitialState state)
    {
        // The returned list is not needed: the call is made so that requests for an altar are
        // noted and no screen covers the card.
        game.Hear<AltarOpenSignal>();
        game.OpenCard(game.Army()[1], CardViewMode.Editable, game.Army(), state);
    }
}
