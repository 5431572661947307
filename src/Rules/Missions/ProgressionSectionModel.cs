using Game.Rewards;

namespace Game.Missions;

/// A section of a quest track as shown in the user interface, with its reward and progress.
public readonly record struct ProgressionSectionModel(
    PlayerReward? reward, int claimedQuestsCount, int sectionQuestsCount, bool isCollected,
    bool didFinishAllQuestsInSection, bool didFinishAllSections, int totalQuestsCount);
