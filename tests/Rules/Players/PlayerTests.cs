/*
 * Checks what a player gains, spends, keeps and loses, along with energy and the copies made for
 * battles. Each test that needs a player builds its own Household with the small default content
 * and acts on home.Player. Where the save matters, Restart serializes the player's data and builds
 * a second Household from it, so whatever is not in the save is missing there.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Players;
using Game.Players.Energy;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Shop;
using Xunit;
using static Tests.Players.Household;

namespace Tests.Players;

public class PlayerTests
{
    static readonly GameSource gift = new("Test");

    [Fact]
    public void A_player_earns_spends_recruits_and_goes_on_where_they_stopped()
    {
        using var home = new Household();
        var player = home.Player;
        home.Recruit(ANSA);
        player.CollectRewards(
        [
            new(RewardType.gold, 500),
            new(RewardType.diamond, 30),
            new(RewardType.item, 3, ConsumableItemSystem.ITEM_ID_COMMON_SUMMON_CURRENCY, PurchaseableItemTypes.Collectible),
            new(RewardType.item, 100, ConsumableItemSystem.PLAYER_XP_ITEM_ID, PurchaseableItemTypes.InstantItem),
            PlayerReward.PlayerRewardHero(BRAM, heroLevel: 7, heroRank: 2),
            PlayerReward.PlayerArtifactReward(2, 3, ArtifactType.Ring, 1),
        ], gift);
        // Noted after the rewards and not written as fixed numbers, so that the test does not
        // depend on what the new levels bring.
        var (gold, level, brews) = (player.gold, player.Level, player.itemAmount(PurchaseableItemTypes.Collectible, 927));
        Assert.True(player.SpendGold(200, "Test"));

        // Restart reads the player of the first Household, which therefore has to stay open until
        // here.
        using var later = home.Restart();
        player = later.Player;
        Assert.Equal((gold - 200, level, brews), (player.gold, player.Level, player.itemAmount(PurchaseableItemTypes.Collectible, 927)));
        Assert.True(level > 1 && brews >= 3);
        // A recruited hero takes a free place in the party; one from a reward goes to the
        // reserves, even though places are free.
        Assert.Equal([(ANSA, 1, 1, CharacterWorldStatus.Party), (BRAM, 7, 2, CharacterWorldStatus.Reserves)],
            player.AllCharacters.Select(hero => (hero.BaseId, hero.Level, hero.Rank, hero.Status)));
        Assert.Equal(ArtifactType.Ring, Assert.Single(player.data.artifacts).Value.artifactType);
    }

    [Theory]
    [InlineData(PurchaseCurrency.Gold, 0)]
    [InlineData(PurchaseCurrency.Diamonds, 0)]
    [InlineData(PurchaseCurrency.ConsumableItem, ConsumableItemSystem.ITEM_ID_GUILD_SHOP_CURRENCY)]
    public void Nobody_spends_more_than_they_have(PurchaseCurrency currency, int itemId)
    {
        using var home = new Household();
        home.Player.AddGold(100);
        home.Player.AddDiamonds(100);
        home.Player.AddItemToInventory(PurchaseableItemTypes.GuildShopCurrency, itemId, 100);
        Assert.True(home.Player.TrySpend(currency, 60, "Test", itemId));
        // Of 100, 40 are left. The refused 60 must take nothing, or the 40 below could not be
        // spent. A negative price is refused too, since it would add to the balance.
        Assert.False(home.Player.TrySpend(currency, 60, "Test", itemId));
        Assert.False(home.Player.TrySpend(currency, -60, "Test", itemId));
        Assert.True(home.Player.TrySpend(currency, 40, "Test", itemId));
        Assert.False(home.Player.TrySpend(currency, 1, "Test", itemId));
    }

    [Fact]
    public void A_new_level_keeps_what_a_battle_holds_for_the_player()
    {
        using var home = new Household();
        // Rewards that a battle has earned but the player has not collected yet.
        home.Player.SaveEarnedRewards([new(RewardType.gold, 10)], []);
        home.Player.GainExperience(1000, ExperienceHolder.ExperienceSource.PlayerGainedXp, showLevelUpScreen: false);
        // The experience raises the level; that must not clear or collect the stored rewards.
        Assert.True(home.Player.HasUncollectedRewards);
        home.Player.CollectRewards(home.Player.data.uncollectedRewards!, gift);
        Assert.False(home.Player.HasUncollectedRewards);
    }

    [Fact]
    public void The_party_has_five_places_and_the_last_hero_stays()
    {
        using var home = new Household();
        var heroes = Enumerable.Range(0, 6).Select(_ => home.Recruit(ANSA)).ToList();
        // The first five fill the places 0 to 4, and the sixth hero goes to the reserves.
        Assert.Equal([0, 1, 2, 3, 4], home.Player.Party.Select(hero => hero.Position));
        Assert.Equal(CharacterWorldStatus.Reserves, heroes[5].Status);
        Assert.Equal([1, 2, 3, 4, 5, 6], heroes.Select(hero => hero.SerialId));

        home.Player.RemoveCharacterFromPlayer(heroes[0]);
        // Without force, this hero is not removed.
        Assert.Equal(6, home.Player.AllCharacters.Count);
        foreach (var hero in heroes) home.Player.RemoveCharacterFromPlayer(hero, force: true, shouldMarkAsSacrificed: true);
        // The loop reaches heroes[5] last, when nobody else is left, so not even force removes it.
        // That makes 5 sacrificed heroes, not 6.
        Assert.Same(heroes[5], Assert.Single(home.Player.AllCharacters));
        Assert.Equal(5, home.Player.SacrificedCharactersCount);
    }

    [Fact]
    public void A_second_dragon_of_a_kind_becomes_shards()
    {
        using var home = new Household();
        home.Recruit(EMBER);
        home.Recruit(EMBER);
        Assert.Single(home.Player.AllDragons);
        // The second dragon is not added but pays out enough shards to buy one.
        Assert.True(home.Get<IPlayerShardsManager>().HasEnoughShardsToPurchase(EMBER));
    }

    [Fact]
    public void Heroes_of_a_newer_version_wait_in_the_save()
    {
        using var home = new Household();
        home.Recruit(ANSA);
        // The content has no character 9999, as if a newer version of the game had written the
        // save.
        home.Player.data.characters.Add(new(9999, 40, 4, 1) { serialId = 2 });
        using var later = home.Restart();
        later.Recruit(BRAM);
        // BRAM gets serial id 3, because 2 still belongs to the hero who cannot be shown. That
        // hero stays in the data, behind the known ones.
        Assert.Equal([(ANSA, 1), (BRAM, 3), (9999, 2)], later.Player.data.characters.Select(hero => (hero.baseId, hero.serialId)));
    }

    [Fact]
    public void A_battle_copy_strengthens_nobody_but_itself()
    {
        using var home = new Household();
        var hero = home.Recruit(ANSA);
        // The copy has its own character, made from the hero, and gives its recruits serial ids
        // from 100 on.
        var copy = home.Get<IPlayerFactory>().Create([home.Get<ICharacterFactory>().CreateCharacterFromExisting(hero, null, false)], 100, home.Player);
        copy.AddExternalStatusProvider(default, new FakePlayer([new() { statModifier = new(ModifierType.ModifyAttack, CharacterModifier.ModifyOperationType.Add, 21) }]));
        // Both start from the same power, so that a difference can only come from the statuses.
        var (power, copiedPower) = (100f, 100f);
        home.Player.AdjustPowerByStatuses(hero, ref power);
        copy.AdjustPowerByStatuses(copy.Party[0], ref copiedPower);
        // The provider was added to the copy alone: it rises to 110, while the real player stays
        // at 100.
        Assert.Equal((100, 110), (power, copiedPower));
        Assert.False(copy.isMainLocalPlayer);
    }

    [Fact]
    public void After_the_last_level_a_second_ladder_waits()
    {
        using var home = new Household();
        home.Player.IncreaseLevelTo(home.Player.MaxLevel);
        Assert.True(home.Player.StartPrestige());
        // The second ladder has begun already, so it cannot be started again.
        Assert.False(home.Player.StartPrestige());
        home.Player.GainExperience(100, ExperienceHolder.ExperienceSource.PlayerGainedXp, showLevelUpScreen: false);
        // Level stays at the last one; the new experience shows in DisplayLevel.
        Assert.Equal(100, home.Player.Level);
        Assert.InRange(home.Player.DisplayLevel, 2, 10);
    }

    [Fact]
    public void Energy_comes_back_with_time_whatever_the_clock_did()
    {
        using var home = new Household();
        var energy = home.Get<IEnergyManagerProvider>().GetEnergyManager(IPlayerEnergyManager.EnergyType.PVE);
        energy.UseEnergy(50, "Test");
        Assert.Equal("10/60", energy.EnergyRemainingOutOfCapString);
        home.Clock.Now += TimeSpan.FromSeconds(1000);
        // One point takes 180 seconds. In 1000 seconds 5 points come back, which uses 900; the
        // other 100 leave 80 until the next.
        Assert.Equal((15, 80), (energy.EnergyRemaining, energy.CurrentSecondsToNextGain));
        energy.UseEnergy(5, "Test");
        // Using energy below the cap does not restart the wait, so the 80 seconds stay.
        Assert.Equal((10, 80), (energy.EnergyRemaining, energy.CurrentSecondsToNextGain));

        // Ten years fill the energy up to its cap of 60, and the refill item adds enough that 120
        // can be used, which leaves 0.
        home.Clock.Now += TimeSpan.FromDays(3650);
        energy.UseRefillItem();
        energy.UseEnergy(120, "Test");
        home.Clock.Now -= TimeSpan.FromDays(3650);
        // The clock now stands far before the last change. The time that seems to run backwards
        // must not take energy away.
        Assert.Equal(0, energy.EnergyRemaining);
        home.Clock.Now += TimeSpan.FromHours(1);
        // Nor may it hold up the gain until those ten years have passed: 3600 / 180 = 20 points.
        Assert.Equal(20, energy.EnergyRemaining);
    }

    [Fact]
    public void A_new_kind_of_battle_begins_by_hand_and_unhurried()
    {
        var configs = new PlayerBattleConfigs();
        (configs.GetConfig("campaign").preferredAutoBattleSpeed, configs.GetConfig("campaign").isAutoBattleEnabled) = (3, true);
        // The arena is asked for here for the first time and gets the defaults, not the settings
        // of the campaign.
        Assert.Equal((1, false), (configs.GetConfig("arena").preferredAutoBattleSpeed, configs.GetConfig("arena").isAutoBattleEnabled));
    }

    [Fact]
    public void What_a_copy_collects_stays_with_the_copy()
    {
        using var home = new Household();
        // Made with the real player as its model, but with a purse of its own that starts at 0.
        var copy = home.Get<IPlayerFactory>().Create([], nextRecruitSerialId: 1, home.Player);
        copy.CollectRewards([new(RewardType.gold, 5)], new("Test"));
        Assert.Equal((5, 0), (copy.gold, home.Player.gold));
    }
}
