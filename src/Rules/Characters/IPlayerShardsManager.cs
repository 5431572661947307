using Game.Characters.Definitions;

namespace Game.Characters;

/// Manages shards of characters. With enough of them the player can summon a hero, or hatch a dragon and raise its rank.
public interface IPlayerShardsManager
{
    int GetShardCount(int characterId);
    void AddShards(int characterId, int amount);

    /// Removes shards of a character, but at most as many as the player has.
    void RemoveShards(int characterId, int amount);

    /// Gives shards instead of a dragon that the player already has.
    void AddRecruitReplacementShards(int characterId);

    int GetShardsCost(CharacterBaseData definition);
    bool HasEnoughShardsToPurchase(int characterId);
    void ReduceShardsAfterPurchase(int characterId);
    bool HasEnoughShardsToRankDragon(int characterId);
    int GetDragonShardsRemainingForMaxRank(int characterId, ObjectRarity rarity);

    /// Fills the list with the characters that can be obtained by shards: those of the season first, then the rarer ones.
    void PopulateShardedCharacterIds(List<int> ids);
}
