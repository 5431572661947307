using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.Summon;

namespace Game.Summons.Rolling;

public sealed partial class HeroSummonRoller
{
    /// As long as the player has at most this many heroes of a rarity, summons give him no heroes of that rarity whom he already owns.
    static readonly PerRarityData<int> MAX_CHARACTERS_IN_RARITY_FOR_DUPE_PREVENTION =
        new() { { ObjectRarity.Rare, 15 }, { ObjectRarity.Epic, 15 }, { ObjectRarity.Legendary, 20 } };

    HashSet<int>? collected;
    (RewardBundle? Pool, (RewardProbability Entry, CharacterBaseData Character)[] Guests) known;

    public static RewardBundle PoolOf(SummonInstanceData summon, IReadOnlyCollection<int>? seasonalHeroes) =>
        summon.featuredSummonEventData is { IsActive: true, possibleRewards: { } boosted } ? boosted : summon.Config.GetPossibleRewards(seasonalHeroes);

    /// Returns the factor by which each reward is more likely: more than 1 for legendary heroes that the player doesn't own. Null for dragon summons and hero
    /// pool summons, whose chances don't depend on the player's heroes.
    public static Func<PlayerReward, int>? GetNewLegendaryWeightMultiplier(IPlayer player, SummonInstanceData summon)
    {
        return summon is { IsDragonSummon: false, Config.isHeroPoolSummon: false } ? reward => IsNewLegend(reward) ? NEW_LEGENDARY_WEIGHT_MULTIPLIER : 1 : null;

        bool IsNewLegend(PlayerReward reward) =>
            reward.rewardType == RewardType.hero && CharacterOf(reward).Rarity == ObjectRarity.Legendary && !player.HasCharacterInArmy(reward.itemId);
    }

    Drawn? Roll()
    {
        var written = GetPredefinedSummonReward(player, Draft, 0);
        if ((written == null ? GetSummonReward() : PlayerReward.PlayerRewardHero(written.itemId)) is not { } reward) return null;
        var extra = GetExtraHeroReward(reward);
        if (!Draft.IsDragonSummon) return new(reward, extra);
        return new(reward, extra)
        {
            Amount = written == null ? ShardsOf(reward) : written.IsShardReward ? written.amount : null,
            ExtraAmount = extra == null ? null : ShardsOf(extra),
        };
    }

    PlayerReward? GetSummonReward()
    {
        var promisedHero = Draft.ShouldGuaranteeFeaturedHero() ? Draft.featuredSummonEventData!.eventDto!.featuredHeroData!.heroId : 0;
        var candidates = promisedHero > 0 ? Candidates(hero => hero.id == promisedHero) : [];
        if (candidates.Count > 0) return Pick(candidates);        // if a featured hero is guaranteed, he is the only candidate

        var due = ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(Draft.ShouldGuaranteeHeroOfRarity);
        var promised = due.Select(rarity => (ObjectRarity?)rarity).LastOrDefault();
        var usedMercy = promised != null || Draft.ShouldGuaranteeHero();
        ObjectRarity? picked = usedMercy ? null : Draft.CategoryProbabilityMap.GetRandomEnumValueByWeights();
        if (picked is { } drawn) Draft.TryReportPickedZeroWeightRarity(drawn);

        candidates = Candidates(hero => (promised ?? picked ?? hero.Rarity) == hero.Rarity);
        if (candidates.Count == 0)
        {
            Draft.TryReportEmptyFilteredPoolIfNeeded(usedMercy, picked);
            return null;
        }
        var reward = Pick(ExcludeOwnedAndRecent(candidates));
        Draft.TryReportSummonRewardRarityMismatch(reward, usedMercy, picked);
        return reward;
    }

    /// Excludes heroes that the player owns or has summoned recently. If none would be left, these restrictions are dropped, the one about recent heroes
    /// first.
    List<RewardProbability> ExcludeOwnedAndRecent(List<RewardProbability> candidates)
    {
        var fresh = candidates.FindAll(entry => !Collected.Contains(entry.playerReward!.itemId));
        if (fresh.Count == 0) fresh = candidates;
        if (Draft.Config.shouldAllowConsecutiveDupesInRarity) return fresh;

        var before = ObjectRarityExtension.OBJECT_RARITY_ORDER.SelectMany(Draft.SafeGetLastSummonedHeroesPerRarity);
        var recentIds = before.Concat(results.Select(result => result.reward.itemId)).Concat(excludedHeroIds).ToHashSet();
        var changing = fresh.FindAll(entry => !recentIds.Contains(entry.playerReward!.itemId));
        return changing.Count == 0 ? fresh : changing;
    }

    HashSet<int> Collected => collected ??=
    [
        .. from hero in player.AllCharacters
           group hero.BaseId by hero.Rarity into alike
           where alike.Key != ObjectRarity.Common && alike.Count() <= GetMaxCharactersInPartyForDupePrevention(alike.Key)
           from id in alike
           select id,
    ];

    int GetMaxCharactersInPartyForDupePrevention(ObjectRarity rarity) => Draft.Config.useCustomMaxCharactersInPartyForDupePrevention
        ? Draft.Config.maxCharactersInPartyForDupePrevention?[rarity] ?? 0
        : MAX_CHARACTERS_IN_RARITY_FOR_DUPE_PREVENTION[rarity];

    PlayerReward? GetExtraHeroReward(PlayerReward mainReward)
    {
        if (Draft.featuredSummonEventData is not { IsExtraHeroEvent: true } || !mainReward.IsCharacterReward) return null;
        if (CharacterOf(mainReward).Rarity != ObjectRarity.Legendary) return null;
        var others = Candidates(hero => hero.Rarity == ObjectRarity.Legendary && hero.id != mainReward.itemId);
        return others.Count == 0 ? null : Pick(others);
    }

    /// Selects a random hero and the number of his shards. Null if the summon has no suitable hero. The rules about guaranteed results and recently summoned
    /// heroes don't apply here.
    Drawn? RollShards()
    {
        var rarity = Draft.CategoryProbabilityMap.GetRandomEnumValueByWeights();
        var candidates = Candidates(hero => hero.Rarity == rarity && hero.IsShardCharacter);
        if (candidates.Count > 0 && Pick(candidates) is { } hero && ShardsOf(hero) is >= 1 and var shards)
            return new(PlayerReward.PlayerShardReward(hero.itemId, shards));
        VududuzLogger.LogReportedErrorOnce("Hero pool roll yielded no reward", $"HeroPoolEmptyRoll-{SummonId}");
        return null;
    }

    int? ShardsOf(PlayerReward reward) =>
        Draft.Config.dragonShardsPerRarity?[CharacterOf(reward).Rarity] is { Length: > 0 } amounts ? amounts.PickByWeights()!.Value : null;

    List<RewardProbability> Candidates(Func<CharacterBaseData, bool> isWanted)
    {
        var pool = PoolOf(Draft, seasonalHeroes);
        if (known.Pool != pool)
        {
            var heroes = pool.GetFilteredProbabilities(reward => reward.rewardType != RewardType.hero);
            known = (pool, [.. heroes.Where(entry => entry.weight > 0).Select(entry => (entry, CharacterOf(entry.playerReward!)))]);
        }
        List<RewardProbability> wanted = [];
        foreach (var (entry, character) in known.Guests)
            if (isWanted(character)) wanted.Add(entry);
        return wanted;
    }

    /// Randomly selects one of the heroes that the summon can give, and returns it with its initial level. The candidates come from the displayed list of
    /// rewards, where characters have their maximum level.
    PlayerReward Pick(List<RewardProbability> candidates)
    {
        var multiplier = GetNewLegendaryWeightMultiplier(player, Draft);
        var weighted = candidates.ConvertAll(entry => (entry.playerReward!.itemId, entry.weight * (multiplier?.Invoke(entry.playerReward!) ?? 1)));
        return PlayerReward.PlayerRewardHero(weighted.RandomElementForWeights().Item);
    }
}
