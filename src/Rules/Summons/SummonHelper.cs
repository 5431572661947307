/*
 * Carries out summons for the local player: checks whether one is possible, takes the price, gives
 * the results and reports them to analytics, live events and missions. PerformSummon asks
 * FindBlockReason, then hands PayAndTake to the summon manager as a callback. PayAndTake subtracts
 * the tokens, sends each reward through Take and Report, and ends with CountForMissions.
 * PerformShardsSummon is paid with shards and shares just Take with that path. The flag
 * isSummoning is set while PerformSummon is under way, and neither method starts a summon during
 * that time.
 */
using Game.Analytics;
using Game.Characters;
using Game.Cloud;
using Game.LiveEvents;
using Game.Missions;
using Game.Players;
using Game.Rewards;
using Game.Rewards.Items;
using Game.Saves;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Wording.GameConsts.Summon.Analytics;

namespace Game.Summons;

public sealed class SummonHelper(
    ILocalPlayerProvider players, IPlayerSummonManager summonManager, IArmyCapSizeManager armyCap, IInternetConnectionManager connection,
    ICharacterFactory characters, IPlayerShardsManager shards, ISaveGameService saves, IPlayerSideQuestManager missions,
    ILiveEventsActionsNotifier liveEvents, IAnalyticsManager analytics) : ISummonHelper
{
    public bool isSummoning { get; private set; }

    IPlayer Player => players.Player;

    /// <summary>
    /// The first check that fails decides the reason, so a closed summon gives IsOver even if the
    /// army is full as well.
    /// </summary>
    public SummonBlockReason FindBlockReason(SummonInstanceData summon, bool isMultiSummon)
    {
        // The army needs room for the free heroes too: with a series of 10 and a sale bonus of 2,
        // the amount is 12, although GetCost charges for 10.
        var amount = isMultiSummon ? summon.Config.amountOfMultiSummon + summon.MultiSummonSaleBonus : 1;
        if (isSummoning) return SummonBlockReason.AlreadySummoning;
        if (!summonManager.IsOpen(summon)) return SummonBlockReason.IsOver;
        if (summon is { IsDragonSummon: false, Config.shouldIgnoreArmyCap: false } && !armyCap.CanRecruitMoreHeroes(amount))
            return SummonBlockReason.ArmyIsFull;
        if (summon.Config.cost is { } cost && Player.itemAmount(PurchaseableItemTypes.Collectible, cost.currency.ToItemId()) < summon.GetCost(isMultiSummon))
            return SummonBlockReason.TooFewTokens;
        // A series needs a connection in any case, a single summon only if the manager doesn't let
        // it skip the backend check.
        var needsServer = isMultiSummon || !summonManager.ShouldSkipBackendCheck(summon, amount);
        return needsServer && !connection.IsConnectedToInternet ? SummonBlockReason.NoConnection : SummonBlockReason.None;
    }

    /// <summary>
    /// Null if a check fails or if the manager returns without having called back. Exceptions reach
    /// the caller after the flag is reset.
    /// </summary>
    public async Task<SummonOutcome?> PerformSummon(SummonInstanceData summon, bool isMultiSummon, CancellationToken token)
    {
        if (FindBlockReason(summon, isMultiSummon) != SummonBlockReason.None) return null;
        // Set before the first await, so that a second call made during the wait gets
        // AlreadySummoning.
        isSummoning = true;
        try
        {
            var (amount, bonus) = isMultiSummon ? (summon.Config.amountOfMultiSummon, summon.MultiSummonSaleBonus) : (1, 0);
            var (featured, outcome) = (FeaturedHeroOf(summon), (SummonOutcome?)null);
            // Payment happens inside the callback, so no tokens are taken here unless the manager
            // delivers results.
            await summonManager.PerformSummons(token, summon, amount, bonus, results => outcome = PayAndTake(summon, isMultiSummon, results, amount, featured));
            if (outcome != null) await saves.TrySaveDurably();
            return outcome;
        }
        finally { isSummoning = false; }
    }

    /// <summary>
    /// Exchanges shards for one hero. Null, with nothing changed, if another summon is running or
    /// the shards don't suffice.
    /// </summary>
    public SummonOutcome? PerformShardsSummon(int characterId)
    {
        if (isSummoning || !shards.HasEnoughShardsToPurchase(characterId)) return null;
        // Taking the shards and giving the hero share one transaction, which ends only after Take
        // has run in the return statement.
        using var _ = saves.BeginTransaction();
        shards.ReduceShardsAfterPurchase(characterId);
        return new([Take(new(RewardType.hero, 1, characterId) { shouldSkipEarningCoins = true }, GAME_SOURCE_SUMMON_SHARDS, label: null)]);
    }

    /// <summary>
    /// Creating the text also marks the multiplier as notified, so call this only when the text
    /// will be shown. Null unless a supported hero is boosted and the multiplier asks for a notice.
    /// </summary>
    public string? TryCreateSummonAgainButtonTooltipText(SummonInstanceData summon)
    {
        if (summon is not { featuredSummonEventData: { IsBoostedHero: true } activeEvent, FeaturedHero: { IsSupported: true } hero }) return null;
        var (boost, weight) = (activeEvent.boostedHeroProgressiveMultiplier, activeEvent.eventDto!.featuredHeroData!.weightMultiplier);
        if (!boost.ShouldNotify) return null;
        // With a weight of 5, a last notified multiplier of 1 and a current one of 2, the text
        // names 5 and 10.
        var text = "Tavern.BoostedHero.ChanceIncreased.Tooltip".Translate(
            ("prefix", $"<style={hero.Rarity}>{hero.LocalizedName}</style><br>"), ("suffix", "".With('!')),
            ("weightMultiplierBefore", boost.LastNotifiedMultiplier * weight), ("weightMultiplierAfter", boost.CompoundMultiplier * weight));
        summonManager.MarkBoostedHeroMultiplierNotified(hero.id);
        return text;
    }

    /// Takes the price and gives the results. Runs in the same transaction as the summon's counters, and isn't affected by exceptions in listeners.
    SummonOutcome PayAndTake(
        SummonInstanceData summon, bool isMultiSummon, IReadOnlyList<PerformSummonResult> results, int paidAmount, (int HeroId, string Label)? featured)
    {
        using var _ = isMultiSummon ? liveEvents.BeginAggregation("multi-summon") : null;
        var currency = summon.Config.cost?.currency;
        // The price depends on the kind of summon and not on the number of results, so bonus
        // summons cost nothing.
        if (currency != null) Player.SubtractItemFromInventory(PurchaseableItemTypes.Collectible, currency.Value.ToItemId(), summon.GetCost(isMultiSummon));

        List<SummonedReward> taken = [];
        // A running total: if three rewards earn 5, none and 10 coins, Report receives 5, 5 and
        // 15.
        var coins = 0;
        foreach (var (index, result) in results.Index())
        {
            // Relies on the paid results coming first: with 10 paid ones among 12, the indexes 10
            // and 11 are free.
            var isFree = index >= paidAmount;
            // The featured hero's label wins over the free one. Without a featured hero the
            // comparison is with null, which no id equals.
            var label = result.reward.itemId == featured?.HeroId ? featured?.Label : isFree ? GameConsts.GeneralStrings.FreeUpper : null;
            TakeOne(result.reward, GAME_SOURCE_SUMMON_BREW, label, isFree ? AnalyticsSummonCost.SaleFree : AnalyticsSummonCost.Brew);
            if (result.extraReward is { } extra) TakeOne(extra, GAME_SOURCE_SUMMON_EXTRA, "General.Bonus".Translate(), AnalyticsSummonCost.ExtraFree);
            if (currency is { } paid) liveEvents.NotifySummonActionByCurrency(paid);

            void TakeOne(PlayerReward reward, string source, string? label, AnalyticsSummonCost cost)
            {
                var one = Take(reward, source, label);
                taken.Add(one);
                coins += one.Reward.coinsEarned ?? 0;
                Report(summon, one, coins, new(result, cost, isMultiSummon));
            }
        }
        if (currency?.IsDragonSummonCurrency() == true)
            liveEvents.NotifyDragonSummon(CountByRarity(taken, areShards: true), CountByRarity(taken, areShards: false));
        // Counts the results, including the free ones of a sale, but not the extra rewards, which
        // are only in the list of taken ones.
        CountForMissions(summon, results.Count);
        return new(taken);
    }

    /// Gives the result of a summon to the player. Characters start with their initial rank and level. `source` is for analytics, and `label` is the text of
    /// a badge on the reward, such as "Free".
    SummonedReward Take(PlayerReward reward, string source, string? label)
    {
        var isHero = reward.rewardType == RewardType.hero;
        // Looked up before CollectReward, which can change what the army contains.
        var hadHero = isHero && Player.HasCharacterInArmy(reward.itemId);
        // A hero whom the player has sacrificed and no longer has is neither new nor owned: both
        // values are false.
        var isNewHero = isHero && !hadHero && !Player.HasSacrificedCharacter(reward.itemId);
        // Rank and level are set on a copy, so that the reward passed in keeps its own values.
        var grantedReward = reward.GetCopy();
        if (isHero && characters.CreateWithBaseInitials(reward.itemId, player: null) is { } beginner)
            grantedReward.SetCharacterRankAndLevel(beginner.Rank, beginner.Level);
        Player.CollectReward(grantedReward, new(source));
        return new(grantedReward, isNewHero, hadHero, label);
    }

    /// <summary>
    /// Runs after Take has collected the reward, so lookups in the player's data see the state that
    /// follows it.
    /// </summary>
    void Report(SummonInstanceData summon, SummonedReward taken, int dragonCoinsEarned, SummonAnalyticsDetails details)
    {
        var reward = taken.Reward;
        if (reward.AsCharacterBaseData is not { IsSupported: true } character)
        {
            VududuzLogger.LogReportedError($"Got non-hero non-dragon-shard reward from summon ({reward.rewardType})");
            return;
        }
        if (character.IsDragon)
        {
            var isMaxed = shards.GetDragonShardsRemainingForMaxRank(character.id, character.Rarity) == 0;
            analytics.ReportDragonSummonPerformed(summon, character, reward, isMaxed, dragonCoinsEarned, details);
            return;
        }
        if (!reward.IsShardReward) Player.data.UpdateHeroSummonCountPerRarity(character.Rarity, 1);
        // Take sets HadHero only for whole heroes, so for shards the army is asked here. For a
        // whole hero this lookup could find the one just received, so the value from before is
        // used.
        analytics.ReportSummonPerformed(summon, character, reward, reward.IsShardReward ? Player.HasCharacterInArmy(character.id) : taken.HadHero, details);
    }

    void CountForMissions(SummonInstanceData summon, int amount)
    {
        if (summon.Config.cost?.currency is not { } currency || !currency.CountsTowardSummonProgress()) return;
        // A dragon summon counts for the dragon mission whatever its currency. A hero summon with
        // an unlisted currency has no mission type, but still reaches PlayerPerformedSummon.
        MissionType? missionType = summon.IsDragonSummon ? MissionType.CountSummonDragons : currency switch
        {
            SummonCurrency.COMMON => MissionType.CountSummonHeroAtDailySummon,
            SummonCurrency.UNCOMMON => MissionType.CountSummonHeroAtKingsSummon,
            SummonCurrency.PREMIUM => MissionType.CountSummonHeroAtSupremeSummon,
            SummonCurrency.VALOR => MissionType.CountSummonHeroAtValorSummon,
            _ => null,
        };
        if (missionType != null) missions.NotifyCountMission(new CountGenericMissionPayload(missionType.Value, amount));
        if (!summon.IsDragonSummon) missions.PlayerPerformedSummon(amount);
    }

    /// <summary>
    /// Shards are added up by amount, while whole characters count as one each: 10 and 5 legendary
    /// shards give 15, two legendary dragons give 2. Rarities that didn't come are absent from the
    /// result.
    /// </summary>
    static Dictionary<ObjectRarity, int> CountByRarity(IEnumerable<SummonedReward> taken, bool areShards) =>
        taken.Select(entry => entry.Reward).Where(reward => reward.IsShardReward == areShards)
            .GroupBy(reward => reward.RewardRarity ?? ObjectRarity.Common, reward => areShards ? reward.amount : 1)
            .ToDictionary(counts => counts.Key, counts => counts.Sum());

    /// The hero featured by the summon's event, with the label for his cell, "guaranteed" or "boosted". Null if there is none. Must be called before the
    /// summon, which can end the event.
    static (int HeroId, string Label)? FeaturedHeroOf(SummonInstanceData summon) =>
        summon is { featuredSummonEventData: { IsFeaturedHero: true } activeEvent, FeaturedHero: { } hero }
        ? (hero.id, activeEvent.IsGuaranteedHero ? GameConsts.GeneralStrings.GuaranteedUpper : GameConsts.GeneralStrings.BoostedUpper)
        : null;
}
