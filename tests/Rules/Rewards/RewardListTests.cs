/*
 * Covers what happens to lists of rewards between being granted and being shown or collected:
 * merging, naming, sorting, adjusting to a dungeon, and turning surplus artifacts into gold. It
 * also checks how progress is shared among containers and which ranges a chest announces. Most
 * tests work on plain lists, while those that need hero, item or bundle data replace the static
 * content for their duration. The artifact test goes the whole way, from mutating the rewards to
 * collecting them in a household.
 */
using Game.Artifacts;
using Game.Characters;
using Game.Dungeons;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Progressive;
using Game.StaticData;
using Infrastructure.Localization;
using Tests.Players;
using Xunit;
using static Game.Rewards.RewardType;

namespace Tests.Rewards;

public class RewardListTests
{
    static PlayerReward Item(int id, int amount, PurchaseableItemTypes type) => new(item, amount, id, type);

    [Fact]
    public void Like_rewards_become_one_and_heroes_stay_apart()
    {
        // Amounts are added per kind and item id, so gold gives 50 + 20 and item 927 gives 1 + 2.
        // A hero's amount of 1001 is no count to be added up, so two equal heroes remain two
        // entries, placed first.
        var merged = GoldSystem.GetMergedRewards(
        [
            new(gold, 50), PlayerReward.PlayerRewardHero(18), new(gold, 20), Item(927, 1, PurchaseableItemTypes.Collectible),
            Item(927, 2, PurchaseableItemTypes.Collectible), PlayerReward.PlayerRewardHero(18),
        ]);
        Assert.Equal([(hero, 1001), (hero, 1001), (gold, 70), (item, 3)], merged.Select(reward => (reward.rewardType, reward.amount)));

        // Multiplying raises the gold by 10 × 5 to 120. For a hero it appends two entries instead,
        // leaving 1001 untouched.
        merged.AddMultipliedReward(new(gold, 10), 5);
        merged.AddMultipliedReward(PlayerReward.PlayerRewardHero(18), 2);
        Assert.Equal([1001, 1001, 120, 3, 1001, 1001], merged.Select(reward => reward.amount));
    }

    [Fact]
    public void Rewards_are_named_in_one_line()
    {
        Assert.Equal("5,000 gold, 2 diamonds", RewardNames.GetRewardsString([new(gold, 5000), new(diamond, 2)]));
        Assert.Equal("-", RewardNames.GetRewardsString([]));
    }

    /// <summary>
    /// Ukrainian words change their form with the number, so there the name of energy is set apart
    /// with a × and needs no inflection.
    /// </summary>
    [Theory]
    [InlineData(GameLanguages.English, "86 Energy, 120 XP")]
    [InlineData(GameLanguages.Ukrainian, "Енергія × 86, 120 досвіду")]
    public void A_name_that_would_change_with_the_number_stands_apart(GameLanguages language, string line)
    {
        using var texts = Texts.Replace(language);
        Assert.Equal(line, RewardNames.GetRewardsString([new(energy, 86), new(xp, 120)]));
    }

    [Fact]
    public void A_new_pack_gets_the_number_after_the_highest()
    {
        // The highest id decides, not the last one in the list: 7 stands first here and still
        // leads to 8. Without packs, numbering starts at 1.
        Assert.Equal(8, new PlayerRewardsPacksData { packs = [new() { serialId = 7 }, new() { serialId = 3 }] }.GetNextAvailableSerialId());
        Assert.Equal(1, new PlayerRewardsPacksData().GetNextAvailableSerialId());
    }

    [Fact]
    public void A_builder_for_ever_is_not_counted_together_with_others()
    {
        // An amount of -1 means for ever. Adding it to 60 would shorten the timed builder, and two
        // of them would give a meaningless -2.
        PlayerReward[] builders = [new(EmpireBuilder, -1), new(EmpireBuilder, 60), new(EmpireBuilder, -1), new(EmpireBuilder, 60)];
        Assert.Equal([-1, -1, 120], GoldSystem.GetMergedRewards(builders).Select(reward => reward.amount));

        List<PlayerReward> list = [];
        // Unlike the merge above, this keeps the order in which the kinds first appeared. The 120
        // also shows that the merge left the builders alone: had it raised the first 60, the sum
        // here would be larger.
        list.AddOrIncreaseAmount(builders, copyOnNew: true);
        Assert.Equal([-1, 120, -1], list.Select(reward => reward.amount));
    }

    [Fact]
    public void Rewards_stand_in_the_order_of_their_worth()
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        PlayerReward[] inOrder =
        [
            new(EmpireBuilder, -1), new(EmpireBuilder, 3), PlayerReward.PlayerArtifactReward(1, 3, ArtifactType.Ring, 0),
            Item(956, 1, PurchaseableItemTypes.Collectible), Item(927, 1, PurchaseableItemTypes.Collectible), Item(1072, 1, PurchaseableItemTypes.Collectible),
            Item(1014, 1, PurchaseableItemTypes.Collectible), Item(1031, 1, PurchaseableItemTypes.DragonSkillCurrency), Item(1029, 1, PurchaseableItemTypes.DragonSkillCurrency),
            Item(1061, 1, PurchaseableItemTypes.InstantItem), Item(985, 1, PurchaseableItemTypes.InstantItem), Item(980, 1, PurchaseableItemTypes.XpTome), new(diamond, 5),
            Item(942, 1, PurchaseableItemTypes.Potion), Item(940, 1, PurchaseableItemTypes.Potion), Item(946, 1, PurchaseableItemTypes.Potion), new(energy, 5), new(gold, 100),
        ];
        // Order is a stable sort, so two rewards that the comparer held equal would come out in
        // reversed order and fail. Comparing references makes sure that it is the same objects
        // that come back.
        Assert.Equal(inOrder, inOrder.Reverse().Order(RewardsSorter.Default), ReferenceEquals);
    }

    /// <summary>
    /// Item 980 appears twice: the Valor dungeon makes it 983 and the Courage dungeon 985, so the
    /// dungeon decides the result and not the item alone.
    /// </summary>
    [Theory]
    [InlineData(RovuvodeType.Courage, 940, 970)]
    [InlineData(RovuvodeType.Force, 942, 945)]
    [InlineData(RovuvodeType.PurpleDragonFood, 1041, 1056)]
    [InlineData(RovuvodeType.GreenPhantom, 996, 1005)]
    [InlineData(RovuvodeType.Valor, 980, 983)]
    [InlineData(RovuvodeType.Courage, 980, 985)]
    public void Each_dungeon_gives_what_is_its_own(RovuvodeType dungeon, int itemId, int expected)
    {
        var type = itemId is > 990 and < 1010 ? PurchaseableItemTypes.TalentItem : PurchaseableItemTypes.General;
        Assert.Equal(expected, Item(itemId, 1, type).AdjustedTo(dungeon).itemId);
    }

    [Fact]
    public void Whoever_has_no_room_for_artifacts_gets_gold()
    {
        using var home = new Household(new(), content: RealContent.Tables);
        var artifacts = home.Get<IPlayerArtifactsManager>();
        // New artifacts are numbered from here, well away from the ids that the invented ones
        // below take up.
        home.Player.data.nextArtifactSerialId = 10_000;
        // Leaves room for exactly two more artifacts, while the anvil gives three.
        home.Player.data.artifacts = Enumerable.Range(1, artifacts.MaxUnequippedArtifactsCount - 2).ToDictionary(id => id, id => new ArtifactInstanceData { serialId = id });
        var rewards = home.Get<IRewardsMutator>().MutateRewards([PlayerReward.PlayerAnvilReward(ObjectRarity.Epic, (2, 4), amount: 3)], allowArtifactsToExceedLimit: false);
        Assert.Equal([false, false, true], rewards.Select(reward => reward.WasArtifactMarkedForSell));
        // The rank is drawn once from 2 to 4 and shared by the whole batch, not drawn anew for
        // each artifact.
        Assert.Single(rewards.Select(reward => reward.ArtifactRank).Distinct());

        var gold = home.Player.gold;
        home.Player.CollectRewards(rewards, new("Test"));
        Assert.True(artifacts.IsArtifactInventoryFull);
        // The first two artifacts fill the inventory, and the third is paid out at its sell value.
        // It is also recorded as sold, and a message tells the player.
        Assert.Equal(rewards[2].ArtifactSellValue, home.Player.gold - gold);
        Assert.Single(home.Player.data.soldArtifacts!);
        Assert.Equal("automated.artifact_inventory_full.1", Assert.Single(home.Player.data.msgCache).key);
    }

    [Fact]
    public void A_container_pays_everybody_in_turn()
    {
        // The first list holds what a container needs for one round, the second what it has
        // received in total, and the last number is what there is to give out. Here the first
        // container takes its 2 and the second the remaining 2 of its 3.
        Assert.Equal([(0, 2), (1, 2)], ProgressiveRewardsManager.Distribute([2, 3], [0, 0], 4));
        // The first container has finished its round, so the second gets the 1 it lacks. Then a
        // new round begins, with 2 for the first and the last 1 for the second.
        Assert.Equal([(1, 1), (0, 2), (1, 1)], ProgressiveRewardsManager.Distribute([2, 3], [2, 2], 4));
        // The middle container needs 1 and has 2, so it is a round ahead and is passed over until
        // the others have caught up.
        Assert.Equal([(0, 1), (2, 1), (0, 1)], ProgressiveRewardsManager.Distribute([1, 1, 1], [0, 2, 0], 3));
    }

    [Fact]
    public void A_chest_tells_what_it_gives_for_sure_and_what_it_may_give()
    {
        RewardBundle[] bundles =
        [
            Bundle("sure", new PlayerReward(gold, 5)),
            Bundle("luck", new(gold, 10), new(diamond, 2), Ring(1), Ring(2), Ring(3), Ring(5)),
        ];
        using var content = DataLoader.Replace(new GameStaticDataContainer().With(new RewardBundlesContainer { Bundles = bundles }));
        var container = new RewardDataContainer();
        // The lower bound is one hit and the upper bound is that reward in every draw: four draws
        // give 2 to 8 diamonds, three sure ones exactly 15 gold. Ring ranks 1 to 3 join into a
        // range and 5 stays apart.
        Assert.Equal(["diamond 2-8, gold 10-40, Artifact 1-3, Artifact 5-5", "gold 15-15"], Describe([new("sure", 3), new("luck", 4)]));
        // Entries for the same bundle add up their draws, 1 + 2 = 3, before the ranges are worked
        // out.
        Assert.Equal("diamond 2-6, gold 10-30, Artifact 1-3, Artifact 5-5", Describe([new("luck", 1), new("luck", 2)]).First());

        IEnumerable<string> Describe(IEnumerable<RewardBundleWithDrawAmount> chest) =>
            container.GetPossibleRangedRewards(chest).Select(group => string.Join(", ", group.Rewards.Select(DescribeEntry)));

        static PlayerReward Ring(int rank) => PlayerReward.PlayerArtifactReward(1, rank, ArtifactType.Ring, 0);
        static RewardBundle Bundle(string label, params PlayerReward[] rewards) =>
            new() { label = label, rewardProbabilities = [.. rewards.Select(reward => new RewardProbability { playerReward = reward, weight = 1 })] };
        // Artifacts keep their rank where other rewards have an amount, and a missing maxAmount
        // means a single rank.
        static string DescribeEntry(RewardWithRange entry) => entry.reward.IsArtifactReward
            ? $"Artifact {entry.reward.ArtifactRank}-{entry.reward.maxAmount ?? entry.reward.ArtifactRank}"
            : $"{entry.reward.rewardType} {entry.min}-{entry.max}";
    }
}
