using Game.Missions;
using Game.Offers;
using Game.Rewards;
using Game.Stages.Earnings;

namespace Game.Passes;

/// Manages one type of pass, such as the battle pass, in all its seasons, which are called cycles here.
public interface IBattlePassManager : IPerPassType, IGlobalRewardsBoostProvider
{
    // The availability and the cycles of the pass

    /// True if the player has unlocked this type of pass, such as the battle pass.
    bool IsFeatureAvailable { get; }
    string? UnlockFeatureText { get; }

    /// True if this type of pass is unlocked and one of its seasons is running. False in the pause between two seasons.
    bool IsCurrentCycleAvailable { get; }
    int GetCycleNumber();

    /// The start and end of the pass's current cycle, in Unix milliseconds.
    (long Start, long End) GetCycleStartEndTimes();
    long GetSecondsToCurrentCycleEnd();
    long GetSecondsToNextCycleStart();

    /// True if the player has already opened the pass in its current cycle, or if no cycle is running.
    bool DidSeeCurrentCycle();

    /// Marks the current cycle of the pass as seen. True if this is the player's first visit in this cycle.
    bool MarkCurrentCycleAsVisited();

    /// True if this pass, for example the Battle Pass, is available and hasn't been announced to the player yet.
    bool ShouldShowAnnouncement { get; }
    void MarkCurrentCycleAsAnnounced();

    // The points and levels of the pass

    BattlePassCycleDefinition CurrentCycleDefinition { get; }
    BattlePassRunningCycleData? CurrentCycleProgress { get; }

    /// The points that the player has gained in the current cycle of the Battle Pass or another pass, without those spent on the repeating final level.
    int CalculatedCycleScore { get; }
    BattlePassLevelDefinition GetCurrentLevel();

    /// The text for the next level of the pass: its number, or a symbol for the repeating final level.
    (bool IsFinal, string Text) GetNextTierInfo();
    (bool IsFinal, string Text) GetNextTierInfoByLevel(BattlePassLevelDefinition level);

    /// Adds points to the pass. Negative values remove some.
    void AddBattlePassPoints(int points);

    /// The bonus that players get at the start of the pass's current cycle, for example skipped levels. Null if there is none.
    SeasonInitialBonusConfig? ConfiguredInitialSeasonBonuses { get; }

    // The tracks of the pass, free and paid

    PassSubscriptionState SubscriptionState { get; }
    bool IsPremiumPassOrHigher { get; }

    /// True if the pass has an elite track in its current cycle. That track also increases the rewards of battles.
    bool SupportsEliteTier { get; }
    IReadOnlyList<BattlePassTierRewardType> SupportedRewardTypes { get; }
    void CollectPass(bool isElite);
    void RevokePremiumPass();

    /// The highest experience bonus that the pass's elite track can give, in percent.
    int MaxAvailableGlobalBoost { get; }
    void CollectGlobalBonusReward(PlayerReward reward);
    void RemoveGlobalBonus();

    // The rewards of the pass

    /// The reward of a level in the pass's current cycle, its state, and how often it can be collected now.
    (PlayerReward? Reward, RewardState State, int Count) GetRewardState(BattlePassLevelDefinition level, BattlePassTierRewardType track);

    /// The number of rewards of the pass that can be collected. A level counts once for each track, even if its reward can be collected several times.
    int CountRewardsReadyToCollect();
    bool HasRewardsToCollect();

    /// True if a level of the pass has a matching reward that the player hasn't collected. Optionally only counts rewards that he can collect now, and
    /// includes tracks that he hasn't bought.
    bool HasMatchingFutureRewards(Predicate<PlayerReward> rewardPredicate, bool limitToAlreadyEligibleRewards, bool shouldSearchAllSupportedRewardTracks);

    /// Marks rewards as collected. Must be called in the transaction that gives them.
    void MarkRewardsCollected(IEnumerable<(BattlePassTierRewardType Track, int Level)> taken);

    // The quests and offers of the pass

    /// The pass's lists of quests, from the shortest period to the longest.
    IReadOnlyList<SideQuestType> QuestTypes { get; }

    /// The slot of a quest in the pass's list. It contains the quest's difficulty and whether its reward needs a paid track. Null if it no longer exists.
    BattlePassMissionSlot? GetQuestsSlotData(SideQuest quest);
    long GetMissionsRemainingSeconds(SideQuestType type);

    /// The current day or week of the pass's season, and their total number, for a list of daily or weekly quests. Zeros for quests that last for the whole
    /// season.
    (int Current, int Total) GetMissionsBracketProgress(SideQuestType type);

    /// True if the player can claim the quest's reward. Some quests require a paid track of the pass.
    bool MayClaim(SideQuest quest);

    /// True if there is a completed quest of the pass that the player can claim.
    bool HasUnclaimedMissions { get; }

    /// Reports to analytics that the player has completed a quest of this pass. Called immediately before he gets the quest's reward.
    void HandleMissionBeingClaimed(SideQuest quest);

    /// Replaces all quests of this type, such as the pass's daily quests, even if their time isn't over.
    void ForceResetMissions(SideQuestType type);

    /// The offers that sell the pass's paid reward tracks, without tracks that the player already has. Returns copies. ShouldPassOfferBeActive tells whether
    /// an offer was among them at the last call.
    IReadOnlyList<OfferData> GetCurrentlyRelevantOffers();
    bool ShouldPassOfferBeActive(string offerId);
}

/// The state of the reward for a level of a pass. NotEligible if the level isn't reached, or if the reward is on a paid track that isn't unlocked.
public enum RewardState { NotEligible, ReadyToCollect, Collected }
