/*
 * Decides whether an offer starts now for the local player, and starts it. StartOfferIfAllowed
 * first checks the offer's state and the player's purchases, then the segment, and finally
 * IsConditionMet. Offer.StartOffer sets wasOfferedToPlayer, which makes later calls for the same
 * offer return false. Level-up conditions depend on the context passed in, while the others read
 * the current state and can be met on any call.
 */
using Game.Campaign;
using Game.DailyCalendar;
using Game.Passes;
using Game.Players;
using Infrastructure.Clocks;
using static Game.Offers.IShopRefreshContext;

namespace Game.Offers;

/// Checks the conditions under which offers are started.
public sealed class OfferConditionEvaluator(
    ILocalPlayerProvider players, IGameProgressManager progress, ISagaProgressManager saga,
    IUnlockConditionsManager unlocks, IPassManagerProvider passes, ITimeProvider clock,
    IDailyCalendarUtils calendar)
{
    /// Starts an offer if its condition is currently met. True if it was started now; each offer is started only once. `context` is the reason for updating
    /// the shop, such as a new player level, which some offers require. Null if there is no special reason.
    public bool StartOfferIfAllowed(Offer offer, IShopRefreshContext? context)
    {
        // && binds tighter than ||, so the purchase check only applies to offers with
        // firstTimePurchaseOnly. It comes last because it needs the player found before it.
        if (offer.Data.wasOfferedToPlayer || players.LocalPlayer is not { } player || offer.Data.firstTimePurchaseOnly && player.HasPurchasedAnythingBefore())
            return false;
        // Returning here changes nothing in the offer, so a later call can try again.
        if (!offer.IsRelevantForCoreSegment(player.CoreSegment) || !IsConditionMet(offer, player, context)) return false;
        offer.StartOffer();
        return true;
    }

    /// True if the player owns the offer's pack and it still gives daily rewards.
    public bool HasPackToCollect(OfferData offer) =>
        offer.IsDailyOffer && players.LocalPlayer?.GetRewardPack(offer.rewards![0].itemId)?.GetNextRewardTier().tier != null;

    /// <summary>
    /// Stricter than HasPackToCollect, because the pack must be the only reward.
    /// </summary>
    public bool IsPackCollectedManually(OfferData offer) => offer.rewards is [_] && HasPackToCollect(offer);

    /// <summary>
    /// Without the matching context, conditions for a level just reached are false. The calendar
    /// condition holds on two days: a value of 7 accepts 7 or 8 as the last collected day, and no
    /// collected day fails. A previous offer must have been shown, not bought and be past its end
    /// time. Types without a case, such as QuestStart or CharacterJoined, are never met.
    /// </summary>
    bool IsConditionMet(Offer offer, IPlayer player, IShopRefreshContext? context) => offer.Data is var data && data.conditionType switch
    {
        OfferConditionType.EpisodeStart => progress.GetCurrentEpisodeNumber(data.episodeCondition.EpisodeType) >= data.episodeCondition.EpisodeIndex,
        OfferConditionType.StageCompleted => saga.DidCompleteStage(data.stageCondition ?? "", SagaDifficulty.Normal),
        OfferConditionType.DidntPurchasePrevOffer => player.data.allOffers.Exists(earlier =>
            earlier.UniqueIdWithFallback == data.unlockPrevOfferId
                && earlier is { wasOfferedToPlayer: true, didPurchase: false } && earlier.endTime.isInPast(clock)),
        OfferConditionType.PlayerJustReachedLevel => context is PlayerLeveledUp levelUp
            && Passes(data.playerLevelCondition, levelUp.StartingLevel, levelUp.EndLevel),
        OfferConditionType.PrestigeLevelJustReached => context is PrestigeLeveledUp levelUp
            && Passes(data.playerLevelCondition, levelUp.StartingLevel, levelUp.EndLevel),
        OfferConditionType.ManuallyAwardedDailyPack => IsPackCollectedManually(data),
        OfferConditionType.AfterDailyCalendarCollected => calendar.GetLastCalendarDayCollected() is { } day
            && day - data.calendarCollectionDayCondition is 0 or 1,
        OfferConditionType.PremiumBattlePassCondition => offer.TryGetPassType() is { } pass && passes.GetManager(pass).ShouldPassOfferBeActive(offer.BundleId),
        OfferConditionType.UnlockItemRelation => unlocks.IsUnlocked(data.unlockItemRelation),
        OfferConditionType.PlayerOverCertainLevel => player.Level >= data.playerLevelCondition,
        OfferConditionType.TemplateOffer => true,
        OfferConditionType.CastleLevelJustReached => context is EmpireCastleStructureLevelUp { NewLevel: var level } && level == data.castleLevelCondition,
        OfferConditionType.CastleOverLevel => player.data.EmpireData.GetCastleLevel() >= data.castleLevelCondition,
        OfferConditionType.SpecificCondition => offer.IsExtraBuilderOffer && !player.data.EmpireData.BuildersSaveData.didPurchasePermanentSecondBuilder,
        _ => false,
    };

    /// <summary>
    /// True if the level was crossed, even when several were gained at once. For level 10, going
    /// from 8 to 12 passes, but going from 10 to 11 doesn't.
    /// </summary>
    static bool Passes(int level, int from, int to) => from < level && level <= to;
}
