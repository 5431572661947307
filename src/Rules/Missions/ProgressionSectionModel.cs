using Game.Rewards;

namespace Game.Missions;

/// One section of a track, as it is shown.
public readonly record struct ProgressionSectionModel(
    PlayerReward? reward, int claimedQuestsCount, int sectionQuestsCount, bool isCollected,
    bool didFinishAllQuestsInSection, bool didFinishAllSections, int totalQuestsCount);
