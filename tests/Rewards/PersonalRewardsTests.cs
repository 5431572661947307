/*
 * Checks how personalized rewards are resolved for a player who owns only Ansa, and that a choice
 * once made outlasts a change of his heroes.
 */
using Game.Rewards;
using Game.Rewards.Items;
using Game.Rewards.Personalized;
using Tests.Players;
using Xunit;
using static Tests.Players.Household;

namespace Tests.Rewards;

public class PersonalRewardsTests
{
    [Fact]
    public void A_choice_stays_and_the_potion_follows_the_hero()
    {
        using var home = new Household();
        home.Recruit(ANSA);
        var rewards = home.Get<PersonalRewards>();
        UnadjustedPlayerRewardDTO[] group =
        [
            new(RewardType.item, 1, 946, (int)PurchaseableItemTypes.Potion, new(SelectionStrategy.PotionHeroClassMatch, groupId: "a")),
            new(RewardType.hero, 1001, 0, 0, new(SelectionStrategy.RandomMissingHero, groupId: "a")),
            new(RewardType.gold, 5),
        ];
        // The potion 946 becomes 943, Bram is the hero still missing, and gold, which has no
        // selection, keeps item id 0.
        Assert.Equal([943, BRAM, 0], rewards.ChooseAll(group).Select(reward => reward.itemId));
        home.Recruit(BRAM);
        // Bram isn't missing any more, but the earlier choice must still be returned.
        Assert.Equal(BRAM, rewards.Choose(group[1]).itemId);
    }
}
