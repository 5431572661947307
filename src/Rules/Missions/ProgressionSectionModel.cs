using Game.Rewards;

namespace Game.Missions;

/// A section of a track for the user interface.
public readonly record struct ProgressionSectionModel(
    PlayerReward? reward, int claimedQuestsCount, int sectionQuestsCount, bool isCollected,
    bool didFinishAllQuestsInSection, bool didFinishAllSections, int totalQuestsCount);
