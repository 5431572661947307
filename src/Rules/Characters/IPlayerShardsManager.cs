using Game.Characters.Definitions;

namespace Game.Characters;

/// Enough shards of a hero call it; shards of a dragon hatch it and raise its rank.
public interface IPlayerShardsManager
{
    int GetShardCount(int characterId);
    void AddShards(int characterId, int amount);

    /// Removes no more than there are.
    void RemoveShards(int characterId, int amount);

    /// Gives shards in place of a dragon that the player already has.
    void AddRecruitReplacementShards(int characterId);

    int GetShardsCost(CharacterBaseData definition);
    bool HasEnoughShardsToPurchase(int characterId);
    void ReduceShardsAfterPurchase(int characterId);
    bool HasEnoughShardsToRankDragon(int characterId);
    int GetDragonShardsRemainingForMaxRank(int characterId, ObjectRarity rarity);

    /// The heroes of the season first, then the rarer ones.
    void PopulateShardedCharacterIds(List<int> ids);
}
