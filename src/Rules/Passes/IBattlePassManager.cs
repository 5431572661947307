using Game.Missions;
using Game.Offers;

namespace Game.Passes;

/// One pass, cycle after cycle.
public interface IBattlePassManager
{
    /// It has a third track, which makes every battle bring more.
    bool SupportsEliteTier => false;

    /// In per cent, 0 for who hasn't that track; and the most it can give.
    int ExtraXpMultiplierPercent => 0;
    int MaxAvailableGlobalBoost => 0;

    bool IsCurrentCycleAvailable => false;
    int CurrentCycleNumber => 0;

    /// The timestamps of its beginning and its end.
    (long Start, long End) CurrentCycleSchedule => default;
    long GetSecondsToCurrentCycleEnd() => 0;

    /// It can be played, and the player hasn't heard of it.
    bool ShouldShowAnnouncement => false;
    void MarkCurrentCycleAsAnnounced() { }

    bool DidSeeCurrentCycle() => false;

    PassSubscriptionState SubscriptionState => PassSubscriptionState.Free;

    /// Copies, which sell what the player lacks of this cycle; and whether an offer is still one of them.
    IReadOnlyList<OfferData> GetCurrentlyRelevantOffers() => [];
    bool ShouldPassOfferBeActive(string bundleId) => false;

    /// New missions in one of its lists, whether or not it is time.
    void ForceResetMissions(SideQuestType type) { }
}
