/*
 * Lists the altar samples that the scene tests open. Each Sample names a scene, an Opening that
 * brings a stocked game there and, for some, a Then that plays on. At builds the samples that go
 * through OpenAltar, Alone those that show a popup straight from its controller, and Celebration
 * extends Alone with a hero before and after an upgrade. All of them stock the player first and
 * only then work out the target or the popup's state, as both need the running game.
 */
using Game.Altars;
using Game.Characters;
using Game.Dragons;
using Game.Players;
using Game.Rewards.Items;
using Game.Screens.Controllers;
using Tests.Screens;

namespace Tests.Altars;

public sealed class AltarSceneTests : SceneTests
{
    public override IEnumerable<Sample> Samples =>
    [
        At("Altar-Choice", AltarType.RankUp, _ => null),
        At("Altar-Level", AltarType.LevelUp, game => game.Welcome("seraphine", level: 3), game => game.Tap("Plus").Tap("Plus")),
        At("Altar-Rank", AltarType.RankUp, WithPeers, game => game.Tap("AllHeroesAltarCell").Tap("Plus").Tap("Plus")),
        At("Altar-DeadEnd", AltarType.LevelUp, game => game.Welcome("seraphine")),
        At("Altar-Ascension", AltarType.Ascend, game => game.Welcome("seraphine", rank: 4, ascension: 1)),
        At("Altar-Abilities", AltarType.Abilities, game => game.Welcome("aldric", rank: 4), game => game.Tap("AllHeroesSkillScrollCell")),
        At("DragonAltar-Level", AltarType.LevelUp, Dragon, game => game.Tap("Auto").Tap("More").Tap("More")),
        At("DragonAltar-Rank", AltarType.RankUp, Dragon),
        At("DragonAltar-Abilities", AltarType.Abilities, Dragon),
        Alone(AltarTextInfoPopup.SceneName, "Altar-Help", game => game.Kingdom.Get<UIController<AltarTextInfoPopup, VoidPayload>>(),
            _ => new AltarTextInfoPopup.State(AltarType.LevelUp, false)),
        Alone(JokerShardRedeemDialogView.SceneName, "Jokers", game => game.Kingdom.Get<JokerShardRedeemDialogUIController>(), Dragon),
        Celebration("Celebration-Level", AltarType.LevelUp, "seraphine", hero => hero.GainExperience(900, default), level: 12),
        Celebration("Celebration-Rank", AltarType.RankUp, "seraphine", hero => hero.RankUpCharacter(), level: 30),
        Celebration("Celebration-Dragon", AltarType.RankUp, "rime", dragon => dragon.RankUpCharacter(), level: 12),
        Celebration("Celebration-Ability", AltarType.Abilities, "seraphine", _ => { }, level: 12),
    ];

    /// <summary>
    /// Takes the first epic dragon the player owns; a rime of level 4 is added only if there is
    /// none.
    /// </summary>
    static ICharacter Dragon(PlayedGame game) => game.Player.AllDragons.FirstOrDefault(dragon => dragon.Rarity == ObjectRarity.Epic) ?? game.Welcome("rime", level: 4);

    /// <summary>
    /// Pip joins at the same rank as the target, so that the altar has another hero of rank 5 to
    /// offer beside seraphine.
    /// </summary>
    static ICharacter WithPeers(PlayedGame game)
    {
        game.Welcome("pip", rank: 5);
        return game.Welcome("seraphine", rank: 5, ascension: 2);
    }

    /// <summary>
    /// The scene follows from the sample's name, but OpenAltar picks its signal by the target. A
    /// name that begins with "Dragon" therefore needs a dragon as target, and the other way round.
    /// </summary>
    static Sample At(string name, AltarType altar, Func<PlayedGame, ICharacter?> target, Action<PlayedGame>? then = null)
        => new(name.StartsWith("Dragon", StringComparison.Ordinal) ? AltarsScene.DragonsName : AltarsScene.Name)
        {
            Name = name,
            Opening = game => Stocked(game).OpenAltar(altar, target(game)),
            Then = then,
        };

    static Sample Alone(string scene, string name, Func<PlayedGame, IUIController<VoidPayload>> controller, Func<PlayedGame, object> state) => new(scene)
    {
        Name = name,
        Opening = game => Stocked(game).Open(() => controller(game).Show(new(), state: state(game))),
    };

    static Sample Celebration(string name, AltarType altar, string who, Action<ICharacter> raise, int level)
        => Alone(SacrificeCompletePopupScene.Name, name, game => game.Kingdom.Get<UIController<SacrificeCompletePopupView, VoidPayload>>(), game =>
        {
            var factory = game.Kingdom.Get<ICharacterFactory>();
            // Two separate previews with equal values: raise changes only the second, and with a
            // shared one both sides of the popup would show the upgraded hero.
            var (before, after) = (Create(), Create());
            raise(after);
            // The 900 repeats the experience that the level sample gains, so change both together.
            // For abilities raise does nothing, because the upgrade happens here, where its result
            // is needed.
            return new SacrificeCompletePopupViewModel(altar, before, after)
            {
                XpGained = altar == AltarType.LevelUp ? 900 : 0,
                UpgradedAbility = altar == AltarType.Abilities ? after.UpgradeRandomAbility() : null,
            };

            ICharacter Create() => factory.CreateCharacterForPreview(RealContent.IdOf(who), rank: 2, level, ascension: 0);
        }) with
        { Then = game => game.SeeCelebration() };

    static PlayedGame Stocked(PlayedGame game)
    {
        _ = game.Kingdom;
        // Stocks up only when the souls for rank 5 have run out, so opening several samples in one
        // game doesn't pile them up.
        if (game.Player.itemAmount(PurchaseableItemTypes.HeroSoul, ConsumableItemSystem.HeroSoulItemIdForRank(5)) == 0) game.Player.Stock(12);
        return game;
    }
}
