using Game.Missions.Templates;
using Game.Rewards;

namespace Game.Missions;

/// The Path and the errands: sections of quests, one open at a time. The Path has chapters, each a batch of sections.
public partial interface IPlayerSideQuestManager
{
    /// None on a finished track.
    Mission? GetActiveProgressionMission(SideQuestType type);

    /// The section of the open quest, unless that one is claimed.
    MissionConfigsDataObject? GetActiveNoneCompletedProgressionMissionConfig(SideQuestType type);

    /// Counted over all sections.
    int GetActiveProgressionMissionAbsoluteIndex(SideQuestType type);
    int GetProgressionSectionsCount(SideQuestType type);
    ProgressionSectionModel? GetProgressionModelAt(int index, SideQuestType type);

    /// Gives what a finished section brings, once.
    int CollectProgressionReward(int sectionIndex, PlayerReward reward, SideQuestType type);

    bool HasNextProgressionBatch(SideQuestType type);
    bool CanShowNextBatchButton(SideQuestType type);

    /// Only when every section's reward is taken, since the next chapter begins with a clean record.
    bool CanAdvanceToNextProgressionBatch(SideQuestType type);
    bool IsFinalProgressionRewardCollected(SideQuestType type);
    string? GetActiveProgressionTitleTerm(SideQuestType type);
    int SwitchToNextProgressionBatch(SideQuestType type);

    /// Begins the track anew, with the sections that are the player's now.
    void RestartProgression(SideQuestType type);
}
