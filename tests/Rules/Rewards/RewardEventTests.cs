/*
 * Spells out the analytics events and user properties that an earned reward produces.
 * ReportRewardEarned picks the form by reward type and, for items, by item id; the recorder
 * collects the result as text. An empty string means that nothing was sent, as for energy.
 */
using Game.Rewards;
using Game.StaticData;
using Tests.Analytics;
using Xunit;
using static Game.Rewards.Items.ConsumableItemSystem;

namespace Tests.Rewards;

public class RewardEventTests
{
    [Theory]
    [InlineData(RewardType.gold, 0, 20, "GoldEarned GameSource=Mill SourceDetails=Mill Amount=5 Owned=20", "CurrGold=20")]
    [InlineData(RewardType.diamond, 0, null, "DiamondsEarned GameSource=Mill SourceDetails=Mill Amount=5", "")]
    [InlineData(RewardType.item, ITEM_ID_UNCOMMON_SUMMON_CURRENCY, 6, "BrewEarned Amount=5 Brew=King Owned=6 GameSource=Mill SourceDetails=Mill", "")]
    [InlineData(RewardType.item, ITEM_ID_MULTI_BATTLE_CURRENCY, 6,
        "ItemEarned GameSource=Mill SourceDetails=Mill Amount=5 Owned=6 ItemType=MultiBattleCurrency ItemId=1010", "CurrItem=6 PlayerMultiBattle=6 CurrMultiBattle=6")]
    [InlineData(RewardType.Shard, 66, 5, "ShardsEarned Amount=5 Owned=5 GameSource=Mill SourceDetails=Mill HeroId=66 HeroName=Krix", "")]
    [InlineData(RewardType.energy, 0, 5, "", "")]
    public void Each_kind_of_reward_is_told_in_its_own_form(RewardType type, int itemId, int? balance, string events, string properties)
    {
        using var content = DataLoader.Replace(RealContent.Tables);
        var heard = new HeardAnalytics();
        // No details are given, so the source name Mill stands in for them in the events. A null
        // balance, as in the diamond case, leaves out Owned and the matching property.
        heard.ReportRewardEarned(new(type, 5, itemId), "Mill", balance, sourceDetails: null);
        Assert.Equal((events, properties), (string.Join(' ', heard.Events), string.Join(' ', heard.Properties)));
    }
}
