using Game.Rewards;

namespace Game.Missions;

/// A section of a quest track, which is a series of quests that are unlocked one after another. Contains what the user interface shows: the section's reward
/// and progress.
public readonly record struct ProgressionSectionModel(
    PlayerReward? reward, int claimedQuestsCount, int sectionQuestsCount, bool isCollected,
    bool didFinishAllQuestsInSection, bool didFinishAllSections, int totalQuestsCount);
