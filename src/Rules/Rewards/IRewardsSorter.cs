/*
 * Sorts rewards into new lists, using the implementing class itself as the comparer.
 */
namespace Game.Rewards;

public interface IRewardsSorter : IComparer<PlayerReward>
{
    List<PlayerReward> ReturnSortedCollection(IEnumerable<PlayerReward> rewards) => [.. rewards.Order(this)];

    /// <summary>
    /// Without the sub-sort the second key is 0 throughout, so ties keep their input order.
    /// </summary>
    List<RewardWithRange> ReturnSortedCollection(IEnumerable<RewardWithRange> rewards, bool shouldSubSortByAmount = false) =>
        [.. rewards.OrderBy(entry => entry.reward, this).ThenByDescending(entry => shouldSubSortByAmount ? entry.reward.amount : 0)];
}
