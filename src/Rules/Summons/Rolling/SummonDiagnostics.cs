/*
 * Collects details about a summon whose result contradicts its configuration and passes them to
 * the error log. The extension methods fall into two groups: some check the rarity's weight or the
 * hero themselves and return silently when all is well, while the others report at every call, so
 * their callers must have found the problem already. All of them end in Report, which gets a key
 * built from the summon's id and a few details; the choice of these details decides which
 * repetitions count as the same error.
 */
using Game.Characters;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.StaticData;
using Game.StaticData.Tables;
using Game.Summons.Featured;
using Game.Summons.Server;
using Infrastructure.Diagnostics;
using Infrastructure.Logging;

namespace Game.Summons.Rolling;

/// Reports unexpected states of summons, with details that help to explain them. Doesn't change anything.
static class SummonDiagnostics
{
    /// <summary>
    /// A weight must be above this to count as possible, so 0.00005 is treated like zero although
    /// it is positive.
    /// </summary>
    const float MIN_VALID_SUMMON_WEIGHT = .0001f;

    extension(SummonInstanceData summon)
    {
        public void TryReportPickedZeroWeightRarity(ObjectRarity picked)
        {
            // A rarity with a sufficient weight is the normal case and leaves no trace, not even a
            // breadcrumb.
            if (summon.IsPossible(picked)) return;
            Report("PickedZeroWeight", "Picked zero-weight rarity", $"SummonDiag.PickedZeroWeight.{summon.Id}.{picked}",
                ("fixedId", summon.Id), ("pickedRarity", $"{picked}"), ("pickedWeight", summon.CategoryProbabilityMap[picked]),
                ("categoryMap", Text(summon.CategoryProbabilityMap)));
        }

        public void TryReportSummonRewardRarityMismatch(PlayerReward reward, bool usedMercy, ObjectRarity? picked)
        {
            // Rewards without a rarity can't be compared with the weights and are skipped.
            if (reward.RewardRarity is not { } rarity || summon.IsPossible(rarity)) return;
            // The key leaves out the reward and the mercy flag: a second reward of the same rarity
            // from this summon isn't logged again, even if mercy differs.
            Report("ZeroWeightReward", "Reward in zero-weight rarity", $"SummonDiag.ZeroWeightReward.{summon.Id}.{rarity}",
                ("fixedId", summon.Id), ("rewardId", reward.itemId), ("rewardRarity", $"{rarity}"), ("configuredWeight", summon.CategoryProbabilityMap[rarity]),
                ("pickedRarity", Text(picked)), ("usedMercy", usedMercy));
        }

        // Has no condition of its own, so call it only when filtering has left no candidates. The
        // key separates mercy from normal rolls and one picked rarity from another, with "none" if
        // no rarity was picked.
        public void TryReportEmptyFilteredPoolIfNeeded(bool usedMercy, ObjectRarity? picked) =>
            Report("EmptyPool", "Empty filtered pool", $"SummonDiag.EmptyPool.{summon.Id}.{usedMercy}.{Text(picked)}",
                ("fixedId", summon.Id), ("isSeasonal", summon.Config.isSeasonalSummon), ("usedMercy", usedMercy), ("pickedRarity", Text(picked)),
                ("totalSummons", summon.totalSummons), ("categoryMap", Text(summon.CategoryProbabilityMap)));

        public void TryReportBackendPredefinedRarityMismatch(int heroId, int summonSerial, bool isExtraReward)
        {
            var hero = DataLoader.GetCharactersBaseDataByID(heroId);
            // Support is checked first, so that the rarity is compared only for heroes the game
            // supports. An unsupported hero is keyed by its id, but a mismatch by its rarity: two
            // different heroes of one impossible rarity lead to a single log entry.
            if (!hero.IsSupported)
                Report("BackendUnknownHero", "Backend unknown hero id", $"SummonDiag.BackendUnknownHero.{summon.Id}.{heroId}.{isExtraReward}",
                    ("fixedId", summon.Id), ("heroId", heroId), ("summonSerial", summonSerial), ("isExtraReward", isExtraReward));
            else if (!summon.IsPossible(hero.Rarity))
                Report("BackendRarityMismatch", "Backend rarity mismatch", $"SummonDiag.BackendRarityMismatch.{summon.Id}.{hero.Rarity}.{isExtraReward}",
                    ("fixedId", summon.Id), ("heroId", heroId), ("rarity", $"{hero.Rarity}"), ("configuredWeight", summon.CategoryProbabilityMap[hero.Rarity]),
                    ("summonSerial", summonSerial), ("isExtraReward", isExtraReward));
        }

        // Doesn't check the hero's type; the caller decides that it is no dragon. The source and
        // serial number are only details, so the same hero from another source isn't logged again.
        public void TryReportNonDragonInDragonSummon(int heroId, string source, int summonSerial)
        {
            // The hero is null if its id isn't supported. The report then shows "null" as its
            // class and -1 as its type and cost, rather than failing.
            var (hero, activeEvent) = (FindSupported(heroId), summon.featuredSummonEventData);
            Report("NonDragonInDragonSummon", "Non-dragon in dragon summon", $"NonDragonInDragonSummon-{summon.Id}-{heroId}",
                ("fixedId", summon.Id), ("heroId", heroId), ("charClass", hero?.CharClass ?? "null"), ("type", (int?)hero?.type ?? -1),
                ("shardsCost", hero?.ShardsCost ?? -1), ("source", source), ("summonSerial", summonSerial),
                ("featuredEventActive", activeEvent?.IsActive == true),
                ("featuredEventType", activeEvent is { IsActive: true } ? $"{activeEvent.eventDto!.eventType}" : "none"),
                ("featuredHeroId", activeEvent is { IsFeaturedHero: true } ? activeEvent.eventDto!.featuredHeroData?.heroId ?? 0 : 0));
        }

        // The caller has compared the types. Both are sent as numbers, with -1 as the hero's type
        // if the id isn't supported.
        public void TryReportFeaturedHeroTypeMismatch(int heroId)
        {
            var hero = FindSupported(heroId);
            Report("FeaturedHeroTypeMismatch", "Featured hero type mismatch", $"FeaturedHeroTypeMismatch-{summon.Id}-{heroId}",
                ("fixedId", summon.Id), ("summonType", (int)summon.Config.type), ("heroId", heroId), ("charClass", hero?.CharClass ?? "null"),
                ("heroType", (int?)hero?.type ?? -1), ("isShardCharacter", hero?.IsShardCharacter == true));
        }

        // A missing amount is sent as 0, so the report doesn't distinguish it from a recorded 0.
        public void TryReportInvalidHeroPoolPredefined(SummonResultDto summonResult, int summonSerial) =>
            Report("InvalidHeroPoolPredefined", "Invalid hero pool predefined result", $"InvalidHeroPoolPredefined-{summon.Id}-{summonResult.summonedHeroId}",
                ("fixedId", summon.Id), ("heroId", summonResult.summonedHeroId),
                ("amount", summonResult.summonedHeroAmount ?? 0), ("summonSerial", summonSerial));

        // The reason is part of the key, but the event's id isn't: two events refused for the same
        // reason give one log entry. A reason containing variable text would create a new entry
        // each time.
        public void TryReportInvalidHeroPoolEvent(FeaturedSummonEventDto received, string reason) =>
            Report("InvalidHeroPoolEvent", "Invalid hero pool event", $"InvalidHeroPoolEvent-{summon.Id}-{reason}",
                ("fixedId", summon.Id), ("eventId", received.id ?? "null"), ("eventType", (int)received.eventType),
                ("boostedHeroId", received.featuredHeroData?.heroId ?? 0),
                ("weightMultiplier", received.featuredHeroData?.weightMultiplier ?? 0), ("reason", reason));

        int Id => summon.Config.fixedId;
        bool IsPossible(ObjectRarity rarity) => summon.CategoryProbabilityMap[rarity] > MIN_VALID_SUMMON_WEIGHT;
    }

    /// <summary>
    /// Turns unsupported characters into null, so that callers can fill in placeholders with `?.`
    /// and `??`.
    /// </summary>
    static CharacterBaseData? FindSupported(int heroId) => DataLoader.GetCharactersBaseDataByID(heroId) is { IsSupported: true } hero ? hero : null;

    static string Text(ObjectRarity? rarity) => rarity?.ToString() ?? "none";
    /// <summary>
    /// Gives one line such as "Rare=0.5, Epic=0.1".
    /// </summary>
    static string Text(PerRarityData<float> weights) => string.Join(", ", weights.Select(weight => $"{weight.Key}={weight.Value}"));

    /// Sends an error in a summon to the external log service, only once for each `key`. Its details are recorded first, so that they are sent together with
    /// it.
    static void Report(string name, string message, string key, params (string Key, object? Value)[] metadata)
    {
        // Runs at every call, even if the key was logged before. The names in the metadata must
        // differ within a call, since ToDictionary throws on duplicates.
        BugsnagWrapper.Breadcrumb($"SummonDiag.{name}", metadata: metadata.ToDictionary(entry => entry.Key, entry => entry.Value));
        VududuzLogger.LogReportedErrorOnce($"SummonDiag: {message}", key);
    }
}
