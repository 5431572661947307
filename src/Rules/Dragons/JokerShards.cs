/*
 * Exchanges joker shards from the player's inventory for shards of a chosen dragon. The queries
 * tell how many the player has, how many the next rank still needs and how many can be exchanged.
 * TryRedeem checks the amount against the same limit, exchanges the shards in one transaction and
 * then fires the signal.
 */
using Game.Characters;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Signals;

namespace Game.Dragons;

public readonly record struct JokerShardsConvertedSignal(int characterBaseId);

/// Converts joker shards to shards of any dragon of the same rarity, at most as many as its next rank needs.
public sealed class JokerShards(ILocalPlayerProvider players, IPlayerShardsManager shards, ISaveGameService saves, IProjectContextSignalBus signals)
{
    public static bool ExistFor(ICharacter dragon) => ConsumableItemSystem.IsDragonRarityHasJokerShard(dragon.Rarity);

    public int JokerShardsOwned(ICharacter dragon)
        => ExistFor(dragon) ? players.LocalPlayer?.itemAmount(PurchaseableItemTypes.JokerShard, ItemIdFor(dragon)) ?? 0 : 0;

    /// <summary>
    /// If the next rank costs 50 shards and the player has 35, this is 15; with 60 it is 0 rather
    /// than negative. The highest rank is handled first because there is no next rank whose cost
    /// could be read.
    /// </summary>
    public int ShardsNeededForNextRank(ICharacter dragon) => dragon.Rank >= DragonUpgradeCosts.MaxRank ? 0
        : Math.Max(0, DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(dragon.Rarity)
            .GetCostPerRank(dragon.Rank + 1).shardsCost - shards.GetShardCount(dragon.BaseId));

    /// <summary>
    /// With 10 joker shards and 15 needed, 10 can be exchanged.
    /// </summary>
    public int MaxRedeemable(ICharacter dragon) => Math.Min(JokerShardsOwned(dragon), ShardsNeededForNextRank(dragon));
    public bool IsReadyForRankUp(ICharacter dragon) => shards.HasEnoughShardsToRankDragon(dragon.BaseId);

    public bool TryRedeem(ICharacter dragon, int amount)
    {
        // Nothing has changed if this returns false. For a rarity without joker shards the maximum
        // is 0, so ItemIdFor is not reached below.
        if (amount < 1 || amount > MaxRedeemable(dragon) || players.LocalPlayer is not { } player) return false;
        // Taking the joker shards and giving the dragon's shards belong together, so both are in
        // the same transaction.
        using (saves.BeginTransaction())
        {
            player.SubtractItemFromInventory(PurchaseableItemTypes.JokerShard, ItemIdFor(dragon), amount);
            var reward = PlayerReward.PlayerShardReward(dragon.BaseId, amount);
            reward.shouldSkipEarningCoins = true;
            player.CollectReward(reward, new("JokerShardRedeem"));
        }
        // Fired after the transaction has ended, so that listeners see the new counts.
        signals.TryFire(new JokerShardsConvertedSignal(dragon.BaseId));
        return true;
    }

    static int ItemIdFor(ICharacter dragon) => ConsumableItemSystem.DragonJokerShardRarityToItemId(dragon.Rarity);
}
