/*
 * Selects the check that OfferConditionEvaluator runs before starting an offer. Saved as a number,
 * so new values belong at the end.
 */
namespace Game.Offers;

public enum OfferConditionType
{
    QuestStart,
    QuestComplete,
    EpisodeStart,
    StageCompleted,
    DidntPurchasePrevOffer,
    PlayerJustReachedLevel,
    ManuallyAwardedDailyPack,
    AfterDailyCalendarCollected,
    PremiumBattlePassCondition,
    UnlockItemRelation,
    CharacterJoined,
    PlayerOverCertainLevel,
    TemplateOffer,
    CastleLevelJustReached,
    CastleOverLevel,
    SpecificCondition,
    PrestigeLevelJustReached,
}
