namespace Game.Stages;

public interface IStageData
{
    string StageID { get; }
    string TitleLocalized { get; }
    string AnalyticsTitle { get; }
    string DescriptionLocalized { get; }
    StageType StageType { get; }

    /// One of these tunes plays.
    IReadOnlyList<string> BackgroundMusicClipReferences { get; }
}
