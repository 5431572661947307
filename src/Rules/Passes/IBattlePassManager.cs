using Game.Missions;
using Game.Offers;
using Game.Rewards;
using Game.Stages.Earnings;

namespace Game.Passes;

/// Manages one pass across all its cycles.
public interface IBattlePassManager : IPerPassType, IGlobalRewardsBoostProvider
{
    // The availability and the cycles of the pass

    /// True if the player has unlocked the pass.
    bool IsFeatureAvailable { get; }
    string? UnlockFeatureText { get; }

    /// True if the pass is unlocked and a cycle is running, not a pause between two cycles.
    bool IsCurrentCycleAvailable { get; }
    int GetCycleNumber();

    /// The start and end of the pass's current cycle as timestamps.
    (long Start, long End) GetCycleStartEndTimes();
    long GetSecondsToCurrentCycleEnd();
    long GetSecondsToNextCycleStart();

    /// True if the player has opened the current cycle, or if there is none.
    bool DidSeeCurrentCycle();

    /// Marks the current cycle as seen. True for the first visit in this cycle.
    bool MarkCurrentCycleAsVisited();

    /// True if the pass is available and hasn't been announced to the player yet.
    bool ShouldShowAnnouncement { get; }
    void MarkCurrentCycleAsAnnounced();

    // The points and levels of the pass

    BattlePassCycleDefinition CurrentCycleDefinition { get; }
    BattlePassRunningCycleData? CurrentCycleProgress { get; }

    /// The points gained in this cycle, without those spent on the repeating final level.
    int CalculatedCycleScore { get; }
    BattlePassLevelDefinition GetCurrentLevel();

    /// The text for the level after the current or the given one: its number, or a symbol for the repeating final level.
    (bool IsFinal, string Text) GetNextTierInfo();
    (bool IsFinal, string Text) GetNextTierInfoByLevel(BattlePassLevelDefinition level);

    /// Adds points to the pass. Negative values remove some.
    void AddBattlePassPoints(int points);

    /// The bonus that players get at the start of this cycle. Null if there is none.
    SeasonInitialBonusConfig? ConfiguredInitialSeasonBonuses { get; }

    // The tracks of the pass, free and paid

    PassSubscriptionState SubscriptionState { get; }
    bool IsPremiumPassOrHigher { get; }

    /// True if the cycle has an elite track, which also increases the rewards of battles.
    bool SupportsEliteTier { get; }
    IReadOnlyList<BattlePassTierRewardType> SupportedRewardTypes { get; }
    void CollectPass(bool isElite);
    void RevokePremiumPass();

    /// The highest bonus of the elite track, in percent.
    int MaxAvailableGlobalBoost { get; }
    void CollectGlobalBonusReward(PlayerReward reward);
    void RemoveGlobalBonus();

    // The rewards of the pass

    /// The reward of a level in this cycle, its state, and how often it can be collected now.
    (PlayerReward? Reward, RewardState State, int Count) GetRewardState(BattlePassLevelDefinition level, BattlePassTierRewardType track);

    /// The number of rewards that can be collected. A level counts once for each track, even if its reward can be collected several times.
    int CountRewardsReadyToCollect();
    bool HasRewardsToCollect();

    /// True if a matching reward can be collected now or be reached in this cycle. Checks the player's tracks or all tracks.
    bool HasMatchingFutureRewards(Predicate<PlayerReward> rewardPredicate, bool limitToAlreadyEligibleRewards, bool shouldSearchAllSupportedRewardTracks);

    /// Marks rewards as collected. Must be called in the transaction that gives them.
    void MarkRewardsCollected(IEnumerable<(BattlePassTierRewardType Track, int Level)> taken);

    // The quests and offers of the pass

    /// The pass's lists of quests, from the shortest period to the longest.
    IReadOnlyList<SideQuestType> QuestTypes { get; }

    /// The slot of a quest. Null if it no longer exists.
    BattlePassMissionSlot? GetQuestsSlotData(SideQuest quest);
    long GetMissionsRemainingSeconds(SideQuestType type);

    /// The current day or week of the cycle, and the total number. Zeros for quests that last for the whole cycle.
    (int Current, int Total) GetMissionsBracketProgress(SideQuestType type);

    /// True if the player can claim the quest. Some require a paid track.
    bool MayClaim(SideQuest quest);

    /// True if there is a completed quest that the player can claim.
    bool HasUnclaimedMissions { get; }

    /// Reports to analytics that a quest of the pass is completed. Called immediately before the quest is claimed.
    void HandleMissionBeingClaimed(SideQuest quest);

    /// Replaces the quests of a list, even if its period isn't over.
    void ForceResetMissions(SideQuestType type);

    /// The offers for the paid tracks that the player doesn't have yet. Returns copies. ShouldPassOfferBeActive tells whether an offer was among them at the
    /// last call.
    IReadOnlyList<OfferData> GetCurrentlyRelevantOffers();
    bool ShouldPassOfferBeActive(string offerId);
}

/// The state of a level's reward. NotEligible if the level isn't reached or its track isn't unlocked.
public enum RewardState { NotEligible, ReadyToCollect, Collected }
