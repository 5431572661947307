using Game.Missions;
using Game.Offers;
using Game.Rewards;
using Game.Stages.Earnings;

namespace Game.Passes;

/// One pass, cycle after cycle.
public interface IBattlePassManager : IPerPassType, IGlobalRewardsBoostProvider
{
    // Its time

    /// The player has got so far that it is open.
    bool IsFeatureAvailable { get; }
    string? UnlockFeatureText { get; }

    /// It is open, and there is no pause between two cycles.
    bool IsCurrentCycleAvailable { get; }
    int GetCycleNumber();

    /// Timestamps.
    (long Start, long End) GetCycleStartEndTimes();
    long GetSecondsToCurrentCycleEnd();
    long GetSecondsToNextCycleStart();

    /// Where there is no cycle, there is nothing new to see.
    bool DidSeeCurrentCycle();

    /// The first visit answers true.
    bool MarkCurrentCycleAsVisited();

    /// It can be played, and the player hasn't heard of it.
    bool ShouldShowAnnouncement { get; }
    void MarkCurrentCycleAsAnnounced();

    // Points and levels

    BattlePassCycleDefinition CurrentCycleDefinition { get; }
    BattlePassRunningCycleData? CurrentCycleProgress { get; }

    /// What was gained, less what the endless level has used up.
    int CalculatedCycleScore { get; }
    BattlePassLevelDefinition GetCurrentLevel();

    /// What comes after the current level, or another: its number, or the sign of the endless one, which is final.
    (bool IsFinal, string Text) GetNextTierInfo();
    (bool IsFinal, string Text) GetNextTierInfoByLevel(BattlePassLevelDefinition level);

    /// Negative ones take back.
    void AddBattlePassPoints(int points);

    /// The better start that this cycle has given.
    SeasonInitialBonusConfig? ConfiguredInitialSeasonBonuses { get; }

    // Tracks

    PassSubscriptionState SubscriptionState { get; }
    bool IsPremiumPassOrHigher { get; }

    /// It has a third track, which makes every battle bring more.
    bool SupportsEliteTier { get; }
    IReadOnlyList<BattlePassTierRewardType> SupportedRewardTypes { get; }
    void CollectPass(bool isElite);
    void RevokePremiumPass();

    /// In per cent: the most that the third track can give.
    int MaxAvailableGlobalBoost { get; }
    void CollectGlobalBonusReward(PlayerReward reward);
    void RemoveGlobalBonus();

    // Rewards

    /// What a level brings the player in this cycle, and how many times he can take it.
    (PlayerReward? Reward, RewardState State, int Count) GetRewardState(BattlePassLevelDefinition level, BattlePassTierRewardType track);

    /// A level with something left counts once for each track.
    int CountRewardsReadyToCollect();
    bool HasRewardsToCollect();

    /// Something like that can still be had in this cycle, or is ready to be taken; on the tracks that the player has, or on whatever track.
    bool HasMatchingFutureRewards(Predicate<PlayerReward> rewardPredicate, bool limitToAlreadyEligibleRewards, bool shouldSearchAllSupportedRewardTracks);

    /// After they were given.
    void MarkRewardsCollected(IEnumerable<(BattlePassTierRewardType Track, int Level)> taken);

    // Quests and offers

    /// Its lists of quests, from the shortest time to the longest.
    IReadOnlyList<SideQuestType> QuestTypes { get; }

    /// Where a quest of these lists stands. Null if that place isn't there any more.
    BattlePassMissionSlot? GetQuestsSlotData(SideQuest quest);
    long GetMissionsRemainingSeconds(SideQuestType type);

    /// The day or the week of the cycle, of how many; zeros for what lasts as long as the cycle.
    (int Current, int Total) GetMissionsBracketProgress(SideQuestType type);

    /// Some quests belong to who has a paid track.
    bool MayClaim(SideQuest quest);

    /// A finished quest waits, and the player may claim it.
    bool HasUnclaimedMissions { get; }

    /// Just before it is claimed.
    void HandleMissionBeingClaimed(SideQuest quest);

    /// New missions in one of its lists, whether or not it is time.
    void ForceResetMissions(SideQuestType type);

    /// Copies, which sell what the player lacks of this cycle; and whether an offer is still one of them.
    IReadOnlyList<OfferData> GetCurrentlyRelevantOffers();
    bool ShouldPassOfferBeActive(string offerId);
}

/// Who hasn't reached a level, or hasn't its track, isn't eligible.
public enum RewardState { NotEligible, ReadyToCollect, Collected }
