/*
 * Runs the selector that fills in personalized rewards against a small household of recruited
 * heroes. A reward with a strategy gets its itemId replaced by a hero or potion that suits the
 * player, and rewards sharing a groupId are decided together. Where nobody qualifies, the itemId
 * it came with remains.
 */
using Game.Cloud;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Personalized;
using Tests.Players;
using Xunit;
using static Tests.Players.Household;

namespace Tests.Rewards;

public class PersonalizedRewardSelectorTests
{
    [Fact]
    public void A_choice_stays_and_the_potion_follows_the_hero()
    {
        using var home = new Household();
        home.Recruit(ANSA);
        var rewards = home.Get<PersonalizedRewardSelector>();
        // The potion stands before the hero it depends on, so the group cannot be settled by a
        // plain pass from front to back. With Ansa owned, Bram is the missing hero, and 946 turns
        // into 943 to suit him. Gold has no strategy and keeps 0.
        UnadjustedPlayerRewardDTO[] group =
        [
            new(RewardType.item, 1, 946, (int)PurchaseableItemTypes.Potion, new(SelectionStrategy.PotionHeroClassMatch, groupId: "a")),
            new(RewardType.hero, 1001, 0, 0, new(SelectionStrategy.RandomMissingHero, groupId: "a")),
            new(RewardType.gold, 5),
        ];
        Assert.Equal([943, BRAM, 0], rewards.ChooseAll(group).Select(reward => reward.itemId));
        home.Recruit(BRAM);
        // Bram is no longer missing now, so this answer must come from the remembered choice.
        Assert.Equal(BRAM, rewards.Choose(group[1]).itemId);
    }

    [Fact]
    public void The_most_used_hero_is_the_last_who_fought()
    {
        using var home = new Household();
        var (ansa, bram) = (home.Recruit(ANSA), home.Recruit(BRAM));
        foreach (var hero in new[] { bram, ansa, bram }) home.Get<IMostRecentlyUsedCharactersManager>().UseCharacterBaseData(hero.BaseData);

        // The latest hero comes first and a repeated one moves up instead of being listed twice:
        // Bram, Ansa, Bram leaves two ids.
        Assert.Equal([BRAM, ANSA], home.Player.data.mostUsedBaseIds);
        Assert.Equal(BRAM, home.Get<PersonalizedRewardSelector>().Choose(new(RewardType.hero, 1001, 0, 0, new(SelectionStrategy.OwnedMostUsedHero, groupId: "a"))).itemId);
    }

    [Theory]
    [InlineData(SelectionStrategy.OwnedStrongestHero)]
    [InlineData(SelectionStrategy.RandomOwnedHero)]
    public void A_fully_grown_hero_is_passed_over_though_a_younger_copy_stands_behind(SelectionStrategy strategy)
    {
        using var home = new Household();
        // Level 210 rules out Ansa by hero, not by copy, so her second copy is no candidate
        // either. That leaves Bram alone, which makes even the random strategy predictable.
        home.Recruit(ANSA).Data.level = 210;
        home.Recruit(BRAM);
        home.Recruit(ANSA);
        Assert.Equal(BRAM, Choose(home, new(strategy)));
    }

    [Fact]
    public void A_filter_without_its_list_lets_nobody_pass()
    {
        using var home = new Household();
        var strategyConfig = BackendJsonSerializer.Read<SelectionStrategyConfig>("""{"strategy":1,"filters":[{"type":0,"value":{"ids":[],"rarities":null}}]}""")!;
        Assert.Equal(7, Choose(home, strategyConfig));
    }

    /// <summary>
    /// The reward starts with itemId 7, so a result of 7 means that nobody was chosen.
    /// </summary>
    static int Choose(Household home, SelectionStrategyConfig strategyConfig) => home.Get<PersonalizedRewardSelector>().Choose(new(RewardType.hero, 1001, 7, 0, strategyConfig)).itemId;
}
