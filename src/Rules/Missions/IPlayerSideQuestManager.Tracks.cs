using Game.Missions.Templates;
using Game.Rewards;

namespace Game.Missions;

/// The Path and the errands: sections of quests, one open at a time. The Path has chapters, each a batch of sections.
public partial interface IPlayerSideQuestManager
{
    /// None on a finished track.
    Mission? GetActiveProgressionMission(SideQuestType type) => null;

    /// The section of the open quest, unless that one is claimed.
    MissionConfigsDataObject? GetActiveNoneCompletedProgressionMissionConfig(SideQuestType type) => null;

    /// Counted over all sections.
    int GetActiveProgressionMissionAbsoluteIndex(SideQuestType type) => 0;
    int GetProgressionSectionsCount(SideQuestType type) => 0;
    ProgressionSectionModel? GetProgressionModelAt(int index, SideQuestType type) => null;

    /// Gives what a finished section brings, once.
    int CollectProgressionReward(int sectionIndex, PlayerReward reward, SideQuestType type) => sectionIndex;

    bool HasNextProgressionBatch(SideQuestType type) => false;
    bool CanShowNextBatchButton(SideQuestType type) => false;

    /// Only when every section's reward is taken, since the next chapter begins with a clean record.
    bool CanAdvanceToNextProgressionBatch(SideQuestType type) => false;
    bool IsFinalProgressionRewardCollected(SideQuestType type) => false;
    string? GetActiveProgressionTitleTerm(SideQuestType type) => null;
    int SwitchToNextProgressionBatch(SideQuestType type) => 0;

    /// Begins the track anew, with the sections that are the player's now.
    void RestartProgression(SideQuestType type) { }
}
