/*
 * Holds the id, texts and music common to all stages. Subclasses must name their StageType and may
 * override the localized texts, which otherwise return title and longDescription unchanged.
 */
namespace Game.Stages;

public abstract class BaseStageData : IStageData
{
    public static IReadOnlyList<string> BossMusic { get; } = ["TheBigOne"];

    public string StageID { get; init; } = "";
    public string title { get; init; } = "";
    public string AnalyticsTitle { get; init; } = "";
    public string longDescription { get; init; } = "";

    /// The music tracks for the stage, one of which is selected randomly.
    public virtual IReadOnlyList<string> BackgroundMusicClipReferences { get; init; } = ["Battle"];

    public virtual string TitleLocalized => title;
    public virtual string DescriptionLocalized => longDescription;
    public abstract StageType StageType { get; }
}
