/*
 * Shows the summon screens as samples: the lists of brews, shards, eggs and fusions, the tavern,
 * the odds and the results of ten summons. Each entry of Samples comes from a helper that names
 * it, opens its screen through the game's own controllers or payloads and waits until the heroes
 * have loaded. Some entries pass a further step as Then, which goes on from the opened screen,
 * such as a tap on the odds. Prepare adds horns to the player's inventory.
 */
using Engine;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Completion;
using Game.Fusion;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Screens.Routing;
using Game.Summons;
using Game.Summons.List;
using Game.Summons.Odds;
using Tests.Completion;
using Tests.Heroes;
using Tests.Screens;

namespace Tests.Summons;

public sealed class SummonSceneTests : SceneTests
{
    /// <summary>
    /// Ids for GetFixedSummonInstance. Egg also decides in Tavern where the guests are looked for,
    /// since they stand in the dragon nest.
    /// </summary>
    const int King = 2, Supreme = 6, Egg = 101;

    /// <summary>
    /// The fusion samples take the first hero event and the first dragon event from this table, so
    /// both lists need at least one entry.
    /// </summary>
    static readonly FusionEventsObject fusions = RealContent.Tables.Table<FusionEventsObject>();

    public override IEnumerable<Sample> Samples =>
    [
        List("Brews", summonList => summonList.ShowSummonList()),
        List("Shards", summonList => summonList.ShowSummonList(), game => game.Tap("DragonsShop.ShardsSectionTitle").Until(() => game.Host.Scene.Root.GetAll<CharacterListItemView>(includeInactive: false).All(item => item.avatar.Avatar is not null), "their avatars").Settled()),
        List("Fusions", summonList => summonList.ShowFusions()),
        List("Eggs", summonList => summonList.ShowDragonSummonList()),
        List("DragonFusions", summonList => summonList.ShowDragonFusions()),
        List("DragonsShop", summonList => summonList.ShowDragonShop()),
        Fusion("Fusion-Heroes", new ShowFusionScreenSignal(new(fusions.Events[0].Id, endTime: null))),
        Fusion("Fusion-Ladder", new ShowDragonFusionScreenSignal(new(fusions.DragonEvents[0].Id, endTime: null))),
        Tavern("Tavern", King),
        Tavern("Tavern-Supreme", Supreme),
        Tavern("Nest", Egg),
        Tavern("Odds", Supreme, game => game.Tap("Odds").Until(() => game.Shown<SummonStatsDialog>() is not null, "the odds").Settled()),
        Result("Result-Ten", isDragonSummon: false, "pip", "robin", "azhul", "snikkit", "hrolf", "ilse", "vesper", "morwen", "kaya", "seraphine"),
        Result("Result-Dragons", isDragonSummon: true, "moss", "lamp", "dust", "honey", "hoar", "rime", "ember", "picks", "rust", "jade"),
    ];

    protected internal override void Prepare(PlayedGame game)
    {
        foreach (var horn in (SummonCurrency[])[SummonCurrency.UNCOMMON, SummonCurrency.PREMIUM, SummonCurrency.DRAGON_COMMON])
            game.Player.AddItemToInventory(PurchaseableItemTypes.Collectible, horn.ToItemId(), 30);
    }

    static Sample List(string name, Action<ISummonListUIController> open, Action<PlayedGame>? then = null) => new(SummonListScene.Name)
    {
        Name = name,
        Opening = game =>
        {
            game.Do(() => open(game.Kingdom.Get<ISummonListUIController>()));
            // A panel is ready in any of three ways: it shows a boosted event, its featured
            // character has an avatar, or all its loaders have one. A panel without loaders passes
            // too, since All is true for an empty list.
            game.Until(() => game.Shown<SummonListView>() is { } view && view.Object.GetAll<SummonListItemView>(includeInactive: false)
                .All(panel => panel.boostedEvent.ActiveSelf || panel.featuredCharacterLoader.Avatar is not null || panel.characterLoaders.All(slot => slot.Avatar is not null))
                && view.Object.GetAll<CharacterListItemView>(includeInactive: false).All(panel => HasGuests(panel.Object)), "the guests");
            // Runs on for a fixed second, where Fusion and Tavern end with Settled.
            game.Host.Run(seconds: 1);
        },
        Then = then,
    };

    /// <summary>
    /// T is inferred from the argument, so Open gets the hero and the dragon signal each with its
    /// own type.
    /// </summary>
    static Sample Fusion<T>(string name, T request) => new(FusionScene.Name)
    {
        Name = name,
        Opening = game =>
        {
            game.Do(() => game.Kingdom.Get<MapScreensManager>().Open(request));
            game.Until(() => game.Shown<FusionScreenView>()?.prize.heroHolder.Animations is not null, "the fusion").Settled();
        },
    };

    static Sample Tavern(string name, int summon, Action<PlayedGame>? then = null) => new(TavernScene.Name)
    {
        Name = name,
        Opening = game =>
        {
            var instance = game.Kingdom.Get<IPlayerSummonManager>().GetFixedSummonInstance(summon)!;
            game.Do(() => game.Kingdom.Get<ITavernUIController>().ShowTavern(instance));
            // Waits for at least one guest first, because All in the next wait would be true for a
            // tavern that is still empty.
            game.Until(() => game.Shown<TavernManager>() is { } view && (summon == Egg ? HasGuests(view.dragonNest) : view.heroes.Object.GetAll<TavernItem>(includeInactive: false).Any()), "the tavern");
            game.Until(() => game.Shown<TavernManager>()!.heroes.Object.GetAll<TavernItem>(includeInactive: false).All(guest => HasGuests(guest.Object)), "the guests").Settled();
        },
        Then = then,
    };

    /// <summary>
    /// One loaded avatar is enough, and a place without active loaders counts as having no guests.
    /// </summary>
    static bool HasGuests(SceneObject place) => place.GetAll<LoadCharacterAvatar>(includeInactive: false).Any(slot => slot.Avatar is not null);

    static Sample Result(string name, bool isDragonSummon, params string[] who) => new(CompletionScene.Name)
    {
        Name = name,
        Opening = game =>
        {
            // Every fourth hero is new, beginning with the first. With ten names these are indexes
            // 0, 4 and 8, so three are new and seven were there before.
            var outcome = new SummonOutcome([.. who.Select((name, i) => new SummonedReward(PlayerReward.PlayerRewardHero(RealContent.IdOf(name)), IsNewHero: i % 4 == 0, HadHero: i % 4 != 0, null))]);
            // The rewards are made up above and not drawn, so the sample shows the same ten heroes
            // on each run.
            game.Present(game.Kingdom.Get<ICompletionScreenPayloadCreator>().CreatePayloadForMultipleSummon(
                outcome.Groups, [ObjectRarity.Epic, ObjectRarity.Legendary], outcome.NewHeroIds, isDragonSummon, new("Summon x10", "10", "horn-premium", "Chance up!")));
        },
        Then = game => game.Until(() => game.Shown<SummonResultView>()?.buttons.IsActive == true, "the way on").Settled(),
    };
}
