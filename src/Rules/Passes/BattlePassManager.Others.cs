using Game.Missions;
using Game.Offers;
using Game.Rewards;

namespace Game.Passes;

/// The part that manages the quests and offers of a pass.
public sealed partial class BattlePassManager
{
    readonly List<SideQuest> activeSideQuests = [], placed = [];
    IReadOnlyList<OfferData> relevantOffers = [];

    public IReadOnlyList<SideQuestType> QuestTypes => missions.Types;
    public long GetMissionsRemainingSeconds(SideQuestType type) => missions.GetMissionsRemainingSeconds(type);
    public (int Current, int Total) GetMissionsBracketProgress(SideQuestType type) => missions.GetMissionsBracketProgress(type);
    public void ForceResetMissions(SideQuestType type) => missions.Reset(type);

    public BattlePassMissionSlot? GetQuestsSlotData(SideQuest quest) =>
        CurrentCycleDefinition.SlotsOf(quest.type).ElementAtOrDefault(quests.GetActiveSideQuests(quest.type, placed).IndexOf(quest));

    public bool MayClaim(SideQuest quest) => IsPremiumPassOrHigher || GetQuestsSlotData(quest)?.isPremium != true;
    public bool HasUnclaimedMissions
        => QuestTypes.Any(type => quests.GetActiveSideQuests(type, activeSideQuests).Exists(quest => quest.status == QuestStatus.Completed && MayClaim(quest)));

    public void HandleMissionBeingClaimed(SideQuest quest)
    {
        if (quests.GetMissionBySideQuest(quest) is { } mission)
            analytics.ReportPassMissionCompleted(passType, GetCycleNumber(), mission, GetQuestsSlotData(quest), quest.type, missions.GetDayAndWeekOfCycle());
    }

    /// The offers for the paid tracks of this pass that the player hasn't unlocked. They end with the pass's current cycle.
    public IReadOnlyList<OfferData> GetCurrentlyRelevantOffers()
    {
        var (definition, state) = (CurrentCycleDefinition, SubscriptionState);
        relevantOffers = !IsCurrentCycleAvailable || state == PassSubscriptionState.Elite ? [] : new[]
        {
            state == PassSubscriptionState.Free ? CreatePassOffer(definition.PremiumPassOfferTemplate, RewardType.PremiumPass) : null,
            SupportsEliteTier
                ? CreatePassOffer(state == PassSubscriptionState.Free ? definition.ElitePassOfferTemplate : definition.ElitePassUpgradeOfferTemplate,
                    RewardType.ElitePass)
                : null,
        }.OfType<OfferData>().ToArray();
        return relevantOffers;
    }

    /// True if this offer sells a paid reward track of the pass that the player can buy now, as determined by the last call of GetCurrentlyRelevantOffers.
    public bool ShouldPassOfferBeActive(string offerId) => IsCurrentCycleAvailable && relevantOffers.Any(offer => offer.id == offerId);

    OfferData? CreatePassOffer(OfferData? template, RewardType track)
    {
        if (template?.Copy() is not { } offer) return null;
        (offer.endTime, offer.offeringEndTime, offer.hours) = (GetCycleStartEndTimes().End, GetCycleStartEndTimes().End, 0);
        offer.rewards = [new(track, 1, (int)passType)];
        return offer;
    }
}
