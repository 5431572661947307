/*
 * Adds shard rewards to the player's count for the reward's item id; refunds and the balance use
 * the same id.
 */
using Game.Characters;
using Game.Players;
using Game.Summons;

namespace Game.Rewards.Grants;

sealed class ShardGranter(IPlayerShardsManager shards, IPlayerSummonManager summons) : RewardGranterBase(RewardType.Shard)
{
    public override bool Give(IPlayer player, PlayerReward reward, GameSource source)
    {
        // Unless the reward opts out, its bonus coins are worked out and stored in it before the
        // shards are added.
        if (!reward.shouldSkipEarningCoins) reward.coinsEarned = summons.AddBonusDragonCoins(reward);
        shards.AddShards(reward.itemId, reward.amount);
        return true;
    }

    public override void TakeBack(IPlayer player, PlayerReward reward) => shards.RemoveShards(reward.itemId, reward.amount);
    public override long? Balance(IPlayer player, PlayerReward reward) => shards.GetShardCount(reward.itemId);
}
