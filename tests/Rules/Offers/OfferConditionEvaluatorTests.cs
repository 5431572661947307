/*
 * Checks for each kind of condition whether an offer starts for a given player and occasion. The
 * table holds the offer, the occasion and the expected answer under a name; Cases hands the names
 * to xUnit, and the test looks the rest up. Each case opens its own household from a copy of the
 * day 7 disk, adds a little history that some conditions ask for, and lets the evaluator decide. A
 * new condition needs just a new entry, as long as the player's state and that history suffice for
 * it.
 */
using Game.Campaign;
using Game.DailyCalendar;
using Game.Offers;
using Game.Rewards;
using Game.Shop;
using Infrastructure.Clocks;
using Tests.Players;
using Tests.Saves;
using Xunit;
using static Game.Offers.IShopRefreshContext;
using static Game.Offers.OfferConditionType;

namespace Tests.Offers;

/// Tests with a player on day 7, who has level 25, a castle of level 9 and is in the seventh land.
public sealed class OfferConditionEvaluatorTests
{
    /// <summary>
    /// Shared by all cases and therefore copied before use, since a household writes to its disk.
    /// </summary>
    static readonly FakeDisk day7 = GrownPlayer.Disk(7);

    /// Each offer with the event that has just happened, and whether it starts.
    static readonly Dictionary<string, (OfferData Offer, IShopRefreshContext? Context, bool Begins)> columns = new()
    {
        ["quest begun"] = (new() { conditionType = QuestStart }, null, false),
        ["quest done"] = (new() { conditionType = QuestComplete }, null, false),
        ["hero joined"] = (new() { conditionType = OfferConditionType.CharacterJoined }, new IShopRefreshContext.CharacterJoined([]), false),
        ["land reached"] = (new() { conditionType = EpisodeStart, episodeCondition = new(EpisodeType.Story, 7) }, null, true),
        ["land ahead"] = (new() { conditionType = EpisodeStart, episodeCondition = new(EpisodeType.Story, 8) }, null, false),
        ["stage won"] = (new() { conditionType = StageCompleted, stageCondition = "CampaignStage-E02-S05" }, null, true),
        ["stage ahead"] = (new() { conditionType = StageCompleted, stageCondition = "CampaignStage-E09-S01" }, null, false),
        ["refused before"] = (new() { conditionType = DidntPurchasePrevOffer, unlockPrevOfferId = "refused" }, null, true),
        ["bought before"] = (new() { conditionType = DidntPurchasePrevOffer, unlockPrevOfferId = "bought" }, null, false),
        ["level passed"] = (new() { conditionType = PlayerJustReachedLevel, playerLevelCondition = 10 }, new PlayerLeveledUp(9, 11), true),
        ["level passed before"] = (new() { conditionType = PlayerJustReachedLevel, playerLevelCondition = 10 }, new PlayerLeveledUp(10, 11), false),
        ["level long passed"] = (new() { conditionType = PlayerJustReachedLevel, playerLevelCondition = 10 }, null, false),
        ["level"] = (new() { conditionType = PlayerOverCertainLevel, playerLevelCondition = 25 }, null, true),
        ["level ahead"] = (new() { conditionType = PlayerOverCertainLevel, playerLevelCondition = 26 }, null, false),
        ["prestige level"] = (new() { conditionType = PrestigeLevelJustReached, playerLevelCondition = 3 }, new PrestigeLeveledUp(2, 3), true),
        ["prestige level by a usual one"] = (new() { conditionType = PrestigeLevelJustReached, playerLevelCondition = 3 }, new PlayerLeveledUp(2, 3), false),
        ["pack of the player"] = (new() { conditionType = ManuallyAwardedDailyPack, rewards = [new(RewardType.dailyPack, 1, 20)] }, null, true),
        ["pack of another"] = (new() { conditionType = ManuallyAwardedDailyPack, rewards = [new(RewardType.dailyPack, 1, 21)] }, null, false),
        ["calendar day"] = (new() { conditionType = AfterDailyCalendarCollected, calendarCollectionDayCondition = 3 }, null, true),
        ["calendar day of yesterday"] = (new() { conditionType = AfterDailyCalendarCollected, calendarCollectionDayCondition = 2 }, null, false),
        ["pass still to be had"] = (new() { conditionType = PremiumBattlePassCondition, id = "client.battlepass.10", rewards = [new(RewardType.PremiumPass, 1, 0)] }, null, true),
        ["upgrade of a pass not had"] = (new() { conditionType = PremiumBattlePassCondition, id = "client.battlepass.upgrade.15", rewards = [new(RewardType.ElitePass, 1, 0)] }, null, false),
        ["feature open"] = (new() { conditionType = UnlockItemRelation, unlockItemRelation = UnlockItemType.Dragons }, null, true),
        ["feature closed"] = (new() { conditionType = UnlockItemRelation, unlockItemRelation = UnlockItemType.Glyphs }, null, false),
        ["made for an occasion"] = (new() { conditionType = TemplateOffer }, null, true),
        ["castle grown"] = (new() { conditionType = CastleLevelJustReached, castleLevelCondition = 5 }, new EmpireCastleStructureLevelUp(5), true),
        ["castle grown further"] = (new() { conditionType = CastleLevelJustReached, castleLevelCondition = 5 }, new EmpireCastleStructureLevelUp(6), false),
        ["castle"] = (new() { conditionType = CastleOverLevel, castleLevelCondition = 9 }, null, true),
        ["castle ahead"] = (new() { conditionType = CastleOverLevel, castleLevelCondition = 10 }, null, false),
        ["builder"] = (new() { conditionType = SpecificCondition, uniqueId = "client.extra.builder.1" }, null, true),
        ["no builder"] = (new() { conditionType = SpecificCondition, uniqueId = "client.builder.1" }, null, false),
        ["first purchase"] = (new() { conditionType = TemplateOffer, firstTimePurchaseOnly = true }, null, true),
        ["for big spenders"] = (new() { conditionType = TemplateOffer, segments = [PlayerCoreSegments.HealthyPayerHighSpender] }, null, false),
        ["begun before"] = (new() { conditionType = TemplateOffer, wasOfferedToPlayer = true }, null, false),
    };

    /// <summary>
    /// Passes on names instead of offers, so that the test runner can list each case by a readable
    /// text. Names must differ: the table is filled through its indexer, where a second entry with
    /// the same name would silently replace the first.
    /// </summary>
    public static TheoryData<string> Cases => [.. columns.Keys];

    [Theory]
    [MemberData(nameof(Cases))]
    public void An_offer_begins_when_its_time_has_come(string name)
    {
        using var home = new Household(day7.Copy(), content: RealContent.Tables);
        // Yesterday, so that both earlier offers below are over and their outcome is settled.
        var past = home.Clock.Now.AddDays(-1).toTimestamp();
        // Two earlier offers that differ in didPurchase alone. A follow-up names one of them in
        // unlockPrevOfferId: after "refused" it starts, after "bought" it doesn't.
        home.Player.data.allOffers.AddRange(
            [new() { uniqueId = "refused", wasOfferedToPlayer = true, endTime = past }, new() { uniqueId = "bought", wasOfferedToPlayer = true, didPurchase = true, endTime = past }]);
        // Gives the player daily pack 20. The case with a reward of pack 20 starts on it, and the
        // one with pack 21 doesn't.
        home.Player.CollectReward(new(RewardType.dailyPack, 1, 20), new("Test"));
        // Neighbouring entries mark the limits. For a condition of level 10, a rise from 9 to 11
        // counts, as it passes 10, but one from 10 to 11 doesn't, as 10 was reached before. The
        // castle is stricter: for a condition of 5, news of level 6 is not enough. Conditions on a
        // standing level include their own number, so level 25 passes and 26 fails for this
        // player.
        var (offer, context, begins) = columns[name];
        // DayFour replaces the calendar for this evaluator, and the rest comes from the household.
        // The table is static, so the offer is copied before it is registered and started;
        // otherwise the entry would carry the traces of a run.
        var began = home.Create<OfferConditionEvaluator>(new DayFour()).StartOfferIfAllowed(home.Get<IAPBroker>().RegisterOfferIAP(offer.Copy()), context);
        Assert.Equal(begins, began);
    }

    /// <summary>
    /// A calendar with a fixed answer, so that the two calendar cases don't depend on what the
    /// player of day 7 has collected.
    /// </summary>
    sealed class DayFour : IDailyCalendarUtils
    {
        /// <summary>
        /// With 4 as the last day collected, a condition of 3 is met and one of 2 is not: the
        /// condition holds for one number below this, and not for earlier days.
        /// </summary>
        public int? GetLastCalendarDayCollected() => 4;
    }
}
