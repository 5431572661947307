/*
 * Collects rewards with the places where they are written, then reports those whose target doesn't
 * exist. Call Note for the values first and Check afterwards, since Check sees what has been noted
 * by the time its result is enumerated.
 */
using Game.Rewards;
using Game.Rewards.Items;
using Game.Wording;

namespace Game.StaticData;

/// Every reward, wherever it is written, must be something that the player can be given.
sealed class RewardRules
{
    readonly List<(PlayerReward Reward, string Place)> written = [];

    /// <summary>
    /// Values of other types are ignored. The place is a function so that its text is built for
    /// rewards alone.
    /// </summary>
    public void Note(object value, Func<string> place)
    {
        if (value is PlayerReward reward) written.Add((reward, place()));
    }

    public IEnumerable<string> Check(GameStaticDataContainer content) =>
        from one in written
        where !Exists(one.Reward, content)
        select $"{one.Place}: there is no {one.Reward.rewardType} with the itemId {one.Reward.itemId}";

    /// <summary>
    /// Reward types without a case pass unchecked. For items, a var1 of 0 accepts any item type,
    /// while another value must equal the type's number.
    /// </summary>
    static bool Exists(PlayerReward reward, GameStaticDataContainer content) => reward.rewardType switch
    {
        RewardType.energy or RewardType.energyCap => GameConsts.Energy.EnergyTypeForItemId(reward.itemId) != null,
        RewardType.item => content.ConsumableItemsData.consumableItems.Any(item => item.itemID == reward.itemId && (reward.var1 == 0 || reward.var1 == (int)item.type)),
        RewardType.dailyPack => content.RewardsPacksData.GetPackBySerialId(reward.itemId) != null,
        RewardType.ProgressiveReward => content.ProgressiveRewards.GetDefinition(reward.itemId) != null,
        RewardType.ChanceReward =>
            content.ChanceRewards.chests.Any(chest => ConsumableItemSystem.ChanceRewardTypeToItemId(chest.type) == reward.itemId && chest.var1Match == reward.var1),
        _ => true,
    };
}
