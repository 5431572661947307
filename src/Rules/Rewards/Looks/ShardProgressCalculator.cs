using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.StaticData;
using Game.StaticData.Economy;

namespace Game.Rewards.Looks;

/// The number of a character's shards before and after a reward, and the number needed to summon the hero or to reach the dragon's next rank.
public readonly record struct ShardProgressData(int Before, int After, int Needed);

public sealed class ShardProgressCalculator(ILocalPlayerProvider players, IPlayerShardsManager shards)
{
    /// The progress that a reward of shards makes towards a hero or a dragon's next rank. Null for other rewards, if no more shards are needed, and for
    /// heroes unless `allowHeroes` is set. Without `owned`, uses the player's current number of shards.
    public ShardProgressData? Of(PlayerReward reward, int? owned, bool allowHeroes)
    {
        if (!reward.IsShardReward || players.LocalPlayer is not { } player || reward.AsCharacterBaseData is not { IsSupported: true } character) return null;

        var needed = character.IsDragon ? ForNextRank(player, character) : allowHeroes ? character.ShardsCost : 0;
        var after = owned ?? shards.GetShardCount(reward.itemId);
        return needed < 1 ? null : new(Math.Max(0, after - reward.amount), after, needed);
    }

    /// For each reward in a list, the number of shards of the same character that the player had after receiving it. Calculated backwards from his current
    /// number. Null for rewards that aren't shards.
    public int?[] OwnedAfterEach(IReadOnlyList<PlayerReward> shown)
    {
        var (owned, left) = (new int?[shown.Count], new Dictionary<int, int>());
        for (var i = shown.Count - 1; i >= 0 && players.LocalPlayer is not null; i--)
        {
            if (shown[i] is not { IsShardReward: true, itemId: var id }) continue;
            owned[i] = left.TryGetValue(id, out var count) ? count : shards.GetShardCount(id);
            left[id] = owned[i]!.Value - shown[i].amount;
        }
        return owned;
    }

    int ForNextRank(IPlayer player, CharacterBaseData dragon)
    {
        var rank = player.AllDragons.FirstOrDefault(own => own.BaseId == dragon.id)?.Rank ?? 0;
        return rank < DragonUpgradeCosts.MaxRank
            ? DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(dragon.Rarity).GetCostPerRank(rank + 1).shardsCost : 0;
    }
}
