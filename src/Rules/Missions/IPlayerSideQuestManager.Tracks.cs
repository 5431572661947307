using Game.Missions.Templates;
using Game.Rewards;

namespace Game.Missions;

/// The part for the progression tracks, such as the Path and the exploration quests. They consist of sections with quests that are unlocked one after
/// another. The Path is divided into chapters, each a batch of sections.
public partial interface IPlayerSideQuestManager
{
    /// The current quest of a progression track, whose quests are unlocked one after another. Null if the track is completed.
    Mission? GetActiveProgressionMission(SideQuestType type);

    /// The section that contains the current quest of a progression track, a list of quests that are unlocked one after another. Null if that quest is
    /// already claimed.
    MissionConfigsDataObject? GetActiveNoneCompletedProgressionMissionConfig(SideQuestType type);

    /// The index of the current quest in this progression track, counted across all sections of the track.
    int GetActiveProgressionMissionAbsoluteIndex(SideQuestType type);
    int GetProgressionSectionsCount(SideQuestType type);
    ProgressionSectionModel? GetProgressionModelAt(int index, SideQuestType type);

    /// Gives the reward for a completed section of a quest track, and returns the section's index. Each reward can only be collected once.
    int CollectProgressionReward(int sectionIndex, PlayerReward reward, SideQuestType type);

    bool HasNextProgressionBatch(SideQuestType type);
    bool CanShowNextBatchButton(SideQuestType type);

    /// True if the player can start the next chapter of this quest track. All rewards must be collected, since the progress of the current chapter is then
    /// deleted.
    bool CanAdvanceToNextProgressionBatch(SideQuestType type);
    bool IsFinalProgressionRewardCollected(SideQuestType type);
    string? GetActiveProgressionTitleTerm(SideQuestType type);
    int SwitchToNextProgressionBatch(SideQuestType type);

    /// Restarts a track of quests from its beginning, with the sections that are meant for the player now. All progress in the track is reset.
    void RestartProgression(SideQuestType type);
}
