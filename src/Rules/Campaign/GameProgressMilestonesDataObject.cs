/*
 * Holds the points in the campaign at which features open, so that they can be moved in the
 * content table without a change to the code. The properties can be set only while the object is
 * created, so readers share values that stay the same. GameProgressManager reads them through
 * content.Milestones and passes many of the stage ids on unchanged.
 */
using Infrastructure.Content;

namespace Game.Campaign;

/// What unlocks each feature: a stage that must be won, or a level of the player.
[Table("campaign/milestones.json")]
public sealed class GameProgressMilestonesDataObject
{
    /// <summary>
    /// AllowBarracksForPlayer requires this stage to be won on Normal.
    /// </summary>
    public string MinStageForTraining { get; init; } = "";
    public string MinStageForBoost { get; init; } = "";
    public string MaxLearningStage { get; init; } = "";
    public string DailyDiamondsStructureNotificationUnlockStage { get; init; } = "";
    public string BookNotificationUnlockStage { get; init; } = "";
    public string RuzOriArenaUnlockStage { get; init; } = "";
    public string AscensionAltarUnlockStage { get; init; } = "";
    public string RankUpAltarUnlockStage { get; init; } = "";
    public string RovuvodeUnlockStage { get; init; } = "";
    public string BoblinUnlockStage { get; init; } = "";
    public string TrainingGroundsUnlockStage { get; init; } = "";
    public string BlitzCompletionUnlockStage { get; init; } = "";
    public string SaleOfferUnlockStage { get; init; } = "";
    public string UnlockArtifactOffersStage { get; init; } = "";
    public string BackendOffersStageToUnlock { get; init; } = "";
    public string VersionBlockingEnabledStage { get; init; } = "";
    public string SagaDifficultyUnlockStage { get; init; } = "";
    public string PlayModesUnlockStage { get; init; } = "";
    public string SeasonUnlockStage { get; init; } = "";
    public string QuestProgressNotificationsUnlockStageId { get; init; } = "";

    /// <summary>
    /// Compared with the stages above, these are plain numbers, and one that isn't set stays 0.
    /// </summary>
    public int PromosUnlockPlayerLevel { get; init; }
    public int RateUsUnlockPlayerLevel { get; init; }
    public int LiveEventsUnlockPlayerLevel { get; init; }
}
