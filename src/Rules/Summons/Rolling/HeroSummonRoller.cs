/*
 * Rolls a batch of summon results on Draft, a working copy, so that the summon's own data stay
 * unchanged meanwhile. Restore has to fill Draft before the first roll. Each successful
 * TryRollNext then appends one result and advances Draft, from which the next roll takes its
 * serial, counters and event. A recorded server result is preferred if it is valid; otherwise the
 * reward is rolled here. At the end, OnAllRolled can finish a sale event, FillReport exports the
 * results, and OnCommitted hands the roller to the callback.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Players;
using Game.Rewards;
using Game.StaticData;
using Game.Summons.Featured;
using Game.Summons.Running;
using Game.Summons.Server;
using Infrastructure.Logging;

namespace Game.Summons.Rolling;

/// Randomly selects heroes, dragons or their shards. Doesn't change the player: that is done by the `commit` parameter.
public sealed partial class HeroSummonRoller(
    IPlayer player, SummonInstanceData summonInstance, int bonusAmount, IReadOnlyCollection<int> excludedHeroIds, IReadOnlyCollection<int>? seasonalHeroes,
    Action<HeroSummonRoller> commit) : ISummonRoller
{
    readonly List<PerformSummonResult> results = [];
    /// <summary>
    /// Recorded results by summon serial. Restore keeps them, so rolling again after it uses them
    /// again.
    /// </summary>
    IReadOnlyDictionary<int, SummonResultDto>? predefined;

    public IReadOnlyList<PerformSummonResult> Results => results;

    /// The summon's data as they will be after the results that were determined so far. DraftMultipliers are the increased chances of featured heroes at that
    /// point.
    public SummonInstanceData Draft { get; private set; } = new();
    public Dictionary<int, BoostedHeroProgressiveMultiplier> DraftMultipliers { get; private set; } = [];
    public bool DidEventEnd { get; private set; }

    public int SummonId => summonInstance.Config.fixedId;
    /// <summary>
    /// Comes from summonInstance, not Draft, so rolling doesn't move it: if it is 40, it is still
    /// 40 after three rolls, when Draft.totalSummons is 43.
    /// </summary>
    public int NextSerial => summonInstance.totalSummons;

    /// <summary>
    /// A single summon without a reward defined by the content is enough to make this true for the
    /// entire batch.
    /// </summary>
    public bool RequiresBackend(int amount) => amount >= 1 && !AreAllPredefined(player, summonInstance, amount);

    public void SetBackendPredefined(IReadOnlyDictionary<int, SummonResultDto>? results) => predefined = results;

    /// <summary>
    /// Rolling only changes the draft, so there is nothing to save: a fresh draft is all that is
    /// needed.
    /// </summary>
    public void Backup() => Restore();

    public void Restore()
    {
        results.Clear();
        DidEventEnd = false;
        Draft = new();
        Draft.DeepCopy(summonInstance);
        // Each multiplier is copied because BoostedHeroMultipliers.Update raises them in place;
        // shared objects would change the player's data during rolling.
        DraftMultipliers = (player.data.boostedHeroMultipliers ?? []).ToDictionary(entry => entry.Key, entry => BoostedHeroMultipliers.CopyOf(entry.Value));
    }

    public void OnAllRolled()
    {
        // Checked after the whole batch, so that the sale isn't ended between its rolls.
        if (bonusAmount >= 1 && Draft.featuredSummonEventData is { IsMultiSummonSaleEvent: true }) EndEvent();
    }

    /// <summary>
    /// Absent values become 0. A whole dragon thus has the amount 0, which
    /// ConvertRewardToDragonShardsIfNeeded also treats as whole when such a record is read back.
    /// </summary>
    public void FillReport(List<SummonResultDto> report) => report.AddRange(
        from result in results
        select new SummonResultDto
        {
            summonId = SummonId,
            summonSerial = result.summonSerial,
            summonedHeroId = result.reward.itemId,
            extraHeroId = result.extraReward?.itemId ?? 0,
            summonedHeroRarity = (int)(result.reward.RewardRarity ?? ObjectRarity.Common),
            summonedHeroAmount = result.reward.IsShardReward ? result.reward.amount : 0,
            extraHeroAmount = result.extraReward is { IsShardReward: true } shards ? shards.amount : 0,
        });

    public void OnCommitted() => commit(this);

    /// <summary>
    /// Returns false if no reward could be drawn. That happens before the steps that advance the
    /// draft, so the serial isn't used up.
    /// </summary>
    public bool TryRollNext()
    {
        var (serial, isHeroPool, isDragon) = (Draft.totalSummons, Draft.Config.isHeroPoolSummon, Draft.IsDragonSummon);
        var isPredefined = predefined?.GetValueOrDefault(serial) is { } known && IsValidResult(known, serial);
        // An invalid recorded result doesn't fail the summon but falls back to a roll.
        if ((isPredefined ? GetPredefined(predefined![serial]) : isHeroPool ? RollShards() : Roll()) is not { } drawn) return false;

        var (reward, extra) = (drawn.Reward, drawn.Extra);
        if (ShouldCurrentEventFinish(reward, extra)) EndEvent();
        // Read before Update below changes the multiplier, so the result doesn't include the
        // increase that it causes itself.
        var multiplier = Draft.featuredSummonEventData is { IsBoostedHero: true, FeaturedHeroMultiplier: >= 1 and var times } && !isHeroPool ? times : 0;
        // Copied before the counters change: if an epic hero comes after 9 summons without one,
        // the result stores 9 while the counter returns to 0.
        var mercyTries = isHeroPool ? null : ObjectRarityExtension.OBJECT_RARITY_ORDER.Where(rarity => Draft.Config.SafeGuaranteeHeroEveryPerRarity(rarity) > 0)
            .ToDictionary(rarity => rarity, rarity => Draft.summonsSinceLastHeroPerRarityMap[rarity]);
        if (!isHeroPool)
        {
            UpdateMercySystemCounters(reward);
            foreach (var hero in Both(reward, extra)) Draft.SafeAddLastSummonedHeroPerRarity(CharacterOf(hero).Rarity, hero.itemId);
            // Update also applies the new multiplier to Draft, so the next roll of the same batch
            // already uses it.
            new BoostedHeroMultipliers(DraftMultipliers).Update(Draft, [.. Both(reward, extra)]);
        }
        Draft.totalSummons++;
        // Raised before the result is built, so the result counts its own summon: after 4 wins it
        // stores 5.
        Draft.milestoneRewardWins++;
        // Dragons are converted only now because the mercy counters look for whole characters: a
        // dragon that was already turned into shards wouldn't reset them.
        results.Add(new()
        {
            reward = isDragon ? ConvertRewardToDragonShardsIfNeeded(reward, drawn.Amount, isPredefined, serial) : reward,
            extraReward = isDragon && extra != null ? ConvertRewardToDragonShardsIfNeeded(extra, drawn.ExtraAmount, isPredefined, serial) : extra,
            mercyTries = mercyTries,
            summonSerial = serial,
            isBackendPredefined = isPredefined,
            boostedHeroMultiplier = multiplier,
            milestoneRewardWins = Draft.Config.milestoneRewards is { Count: > 0 } ? Draft.milestoneRewardWins : null,
        });
        return true;
    }

    /// The reward that the content defines for a coming summon: the next one if `summonOffset` is 0, the one after it if 1. Skips heroes that the player
    /// owns. Null if no defined reward is left.
    public static PlayerReward? GetPredefinedSummonReward(IPlayer player, SummonInstanceData summon, int summonOffset) =>
        (summon.Config.predefinedSummonRewards ?? []).Skip(summon.totalSummons + summonOffset).FirstOrDefault(reward => summon.IsDragonSummon
            ? reward.IsCharacterReward || reward.IsShardReward
            : reward.IsCharacterReward && !player.HasCharacterInArmy(reward.itemId));

    /// <summary>
    /// True for an amount of 0 or less, as there is nothing to check; RequiresBackend therefore
    /// tests the amount itself.
    /// </summary>
    public static bool AreAllPredefined(IPlayer player, SummonInstanceData summon, int amount) =>
        Enumerable.Range(0, Math.Max(0, amount)).All(offset => GetPredefinedSummonReward(player, summon, offset) != null);

    /// True if a result that the server has recorded for a summon can be used. False if its character is unknown or doesn't belong to this summon. `serial`
    /// is the number of the summon, for error reports.
    bool IsValidResult(SummonResultDto known, int serial)
    {
        var hero = DataLoader.GetCharactersBaseDataByID(known.summonedHeroId);
        if (Draft.Config.isHeroPoolSummon)
        {
            // A null amount fails this comparison too, which is why GetPredefined can read its
            // Value.
            if (hero.IsShardCharacter && known.summonedHeroAmount >= 1) return true;
            Draft.TryReportInvalidHeroPoolPredefined(known, serial);
            return false;
        }
        if (Draft.IsDragonSummon && !hero.IsDragon)
        {
            Draft.TryReportNonDragonInDragonSummon(known.summonedHeroId, "backendPredefined", serial);
            return false;
        }
        // A rarity mismatch is only reported. It doesn't reject the result.
        Draft.TryReportBackendPredefinedRarityMismatch(known.summonedHeroId, serial, isExtraReward: false);
        if (known.extraHeroId >= 1) Draft.TryReportBackendPredefinedRarityMismatch(known.extraHeroId, serial, isExtraReward: true);
        return hero.IsSupported;
    }

    Drawn GetPredefined(SummonResultDto known)
    {
        if (Draft.Config.isHeroPoolSummon) return new(PlayerReward.PlayerShardReward(known.summonedHeroId, known.summonedHeroAmount!.Value));
        // An unsupported extra hero is dropped, while the main reward is kept.
        var hasExtra = DataLoader.GetCharactersBaseDataByID(known.extraHeroId).IsSupported;
        return new(PlayerReward.PlayerRewardHero(known.summonedHeroId), hasExtra ? PlayerReward.PlayerRewardHero(known.extraHeroId) : null)
        {
            Amount = known.summonedHeroAmount,
            ExtraAmount = known.extraHeroAmount,
        };
    }

    /// <summary>
    /// Covers only two kinds of events. UpdateMercySystemCounters ends those with a guaranteed
    /// hero, and OnAllRolled ends sales.
    /// </summary>
    bool ShouldCurrentEventFinish(PlayerReward reward, PlayerReward? extraReward) => Draft.featuredSummonEventData switch
    {
        { IsExtraHeroEvent: true } => extraReward != null,
        { IsBoostedHero: true, eventDto.featuredHeroData: { shouldEventContinueAfterSuccessfulSummon: false } featured } =>
            !Draft.Config.isHeroPoolSummon && reward.IsCharacterReward && reward.itemId == featured.heroId,
        _ => false,
    };

    /// <summary>
    /// Requires an event in Draft, which the callers have checked.
    /// </summary>
    void EndEvent()
    {
        Draft.featuredSummonEventData!.ForceFinish();
        DidEventEnd = true;
    }

    void UpdateMercySystemCounters(PlayerReward reward)
    {
        Draft.summonsSinceLastHero++;
        var isPromiseKept = false;
        if (Draft.featuredSummonEventData is { IsGuaranteedHero: true } activeEvent)
        {
            Draft.summonsSinceLastGuaranteedHero++;
            if (reward.itemId == activeEvent.eventDto!.featuredHeroData?.heroId)
            {
                // Must be compared before the reset below. With a maximum of 10, the hero keeps
                // the promise only on the 10th try; on the 4th he is an ordinary hit, and the
                // counters per rarity change as usual.
                isPromiseKept = Draft.summonsSinceLastGuaranteedHero == activeEvent.GuaranteeHeroMaxTries;
                Draft.summonsSinceLastGuaranteedHero = 0;
                EndEvent();
            }
        }
        // Stands before the early return, so a guaranteed featured hero resets this counter as
        // well.
        if (reward.rewardType == RewardType.hero) Draft.summonsSinceLastHero = 0;
        if (isPromiseKept) return;                                // a guaranteed featured hero doesn't change the other counters
        var counters = Draft.summonsSinceLastHeroPerRarityMap.SettableInstance;
        // All listed rarities go up first, then the drawn one is reset: a missed rarity goes from
        // 30 to 31, the drawn one ends at 0.
        foreach (var rarity in ObjectRarityExtension.OBJECT_RARITY_ORDER) counters[rarity]++;
        if (reward.rewardType == RewardType.hero) counters[CharacterOf(reward).Rarity] = 0;
    }

    /// Converts a summoned dragon to shards if `amount` is too small for a whole dragon, or if the player already owns the dragon. The last two parameters
    /// are only used in error reports.
    PlayerReward ConvertRewardToDragonShardsIfNeeded(PlayerReward reward, int? amount, bool isBackendPredefined, int summonSerial)
    {
        if (!reward.IsCharacterReward)
        {
            VududuzLogger.LogError($"Got non-character reward for shards conversion ({reward})");
            return reward;
        }
        var dragon = CharacterOf(reward);
        if (!dragon.IsDragon)
        {
            Draft.TryReportNonDragonInDragonSummon(reward.itemId, isBackendPredefined ? "backendPredefined" : "generated", summonSerial);
            return reward;
        }
        var cost = DataLoader.GameEconomyData.dragonUpgradeCosts.GetCostPerRarity(dragon.Rarity).GetCostPerRank(1).shardsCost;
        // If a dragon costs 80 shards, an amount of 30 gives 30 shards. Null, 0 or 80 and more
        // count as a whole dragon, which becomes 80 shards if the player already has it.
        if (amount is { } shards && shards >= 1 && shards < cost) return PlayerReward.PlayerShardReward(dragon.id, shards);
        return player.HasCharacterInArmy(dragon.id) || HasCharacterInResults(dragon.id) ? PlayerReward.PlayerShardReward(dragon.id, cost) : reward;
    }

    /// <summary>
    /// Earlier dragons of this batch aren't in the player's army yet, so a second copy is only
    /// noticed here.
    /// </summary>
    bool HasCharacterInResults(int characterId) =>
        results.SelectMany(result => Both(result.reward, result.extraReward)).Any(reward => reward.IsCharacterReward && reward.itemId == characterId);

    static CharacterBaseData CharacterOf(PlayerReward reward) => DataLoader.GetCharactersBaseDataByID(reward.itemId);

    static IEnumerable<PlayerReward> Both(PlayerReward reward, PlayerReward? extra) => extra == null ? [reward] : [reward, extra];

    /// A randomly selected reward. Extra is a second hero, which some summon events add. If the reward is a dragon, Amount is the number of its shards.
    sealed record Drawn(PlayerReward Reward, PlayerReward? Extra = null)
    {
        /// <summary>
        /// Null if no number of shards was determined; the dragon then counts as whole.
        /// </summary>
        public int? Amount { get; init; }
        public int? ExtraAmount { get; init; }
    }
}
