/*
 * Reads and changes the current player's shard counts and works out what characters cost in
 * shards. Counts are read from the player's data, while changes go through methods of the player
 * object. Dragons are priced by the upgrade cost table, by rarity and rank, and other characters
 * by their own definition. Callers check HasEnoughShardsToPurchase before a purchase and call
 * ReduceShardsAfterPurchase after it.
 */
using Game.Characters.Definitions;
using Game.Players;
using Game.Players.Seasons;
using Game.Rewards.Progressive;
using Game.StaticData;
using Game.StaticData.Economy;
using Infrastructure.Enums;
using Infrastructure.Logging;

namespace Game.Characters;

public sealed class PlayerShardsManager(ILocalPlayerProvider players, IProgressiveRewardsManager progressiveRewards, ISeasonManager seasons)
    : IPlayerShardsManager
{
    static DragonUpgradeCosts Costs => DataLoader.GameEconomyData.dragonUpgradeCosts;
    static CharactersBaseData AllCharacters => DataLoader.gamesStaticData.CharactersBaseData;

    /// <summary>
    /// A character without an entry counts as 0 shards.
    /// </summary>
    public int GetShardCount(int characterId) => players.Player.data.ShardsPerCharacterId.GetValueOrDefault(characterId);

    public void AddShards(int characterId, int amount)
    {
        // Runs before the player's count is raised, so at this point GetShardCount doesn't include
        // the new amount yet.
        progressiveRewards.OnShardsGranted(characterId, amount);
        players.Player.AddHeroShards(characterId, amount);
    }

    public void AddRecruitReplacementShards(int characterId) => AddShards(characterId, CostOf(characterId));

    public void RemoveShards(int characterId, int amount)
    {
        if (GetShardCount(characterId) > 0) players.Player.ReduceHeroShards(characterId, amount);
    }

    /// <summary>
    /// A dragon costs as much as its rank 1 in the table for its rarity.
    /// </summary>
    public int GetShardsCost(CharacterBaseData definition)
        => definition.IsDragon ? Costs.GetCostPerRarity(definition.Rarity).GetCostPerRank(1).shardsCost : definition.ShardsCost;
    public bool HasEnoughShardsToPurchase(int characterId) => GetShardCount(characterId) >= CostOf(characterId);

    public void ReduceShardsAfterPurchase(int characterId)
    {
        var (count, cost) = (GetShardCount(characterId), CostOf(characterId));
        // A shortfall is only logged. The removal below still runs.
        if (count < cost)
            VududuzLogger.LogReportedError($"Got purchase with not enough shards for character (Character: {characterId}, Shards: {count}, Cost: {cost})");
        RemoveShards(characterId, cost);
    }

    /// <summary>
    /// Compares with the price of the next rank: a dragon of rank 2 needs the shards listed for
    /// rank 3. False if the player doesn't own the character, if it is no dragon or if it has the
    /// highest rank. The rank is checked first, so no price above MaxRank is looked up.
    /// </summary>
    public bool HasEnoughShardsToRankDragon(int characterId) =>
        players.Player.CharactersLookupService.CharactersByBaseId.Get(characterId) is { IsDragon: true } dragon && dragon.Rank < DragonUpgradeCosts.MaxRank
        && GetShardCount(characterId) >= Costs.GetCostPerRarity(dragon.Rarity).GetCostPerRank(dragon.Rank + 1).shardsCost;

    public int GetDragonShardsRemainingForMaxRank(int characterId, ObjectRarity rarity)
    {
        var known = players.Player.CharactersLookupService.CharactersByBaseId.Get(characterId);
        if (known is { IsDragon: false })
            return SwitchCaseUtils.LogErrorAndReturn($"Got dragon shards remaining for max rank for non-dragon character (Character: {characterId})", 0);
        // A dragon that the player doesn't own counts as rank 0, so the sum also includes the
        // price of rank 1.
        var rank = known?.Rank ?? 0;
        // Adds up the ranks still to come: with rank 2 and a MaxRank of 5, those are 3, 4 and 5.
        // Enumerable.Range throws on a negative count, hence the lower limit of 0.
        var needed = Enumerable.Range(rank + 1, Math.Max(0, DragonUpgradeCosts.MaxRank - rank))
            .Sum(next => Costs.GetCostPerRarity(rarity).GetCostPerRank(next).shardsCost);
        return Math.Max(0, needed - GetShardCount(characterId));
    }

    public void PopulateShardedCharacterIds(List<int> ids)
    {
        ids.Clear();
        // True sorts before false in descending order, which puts the season's characters first.
        // Without a season this key is null for all, and only the rarity decides. RarityIndex is
        // needed because Common has the highest enum number.
        ids.AddRange(
            from definition in AllCharacters.InitializedCharactersBaseDatas
            where definition.IsShardCharacter
            orderby seasons.CurrentSeason?.AllHeroes.Contains(definition.id) descending, definition.Rarity.RarityIndex() descending
            select definition.id);
    }

    int CostOf(int characterId) => GetShardsCost(AllCharacters.GetCharacterBaseById(characterId));
}
