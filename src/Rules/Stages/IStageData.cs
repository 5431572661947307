namespace Game.Stages;

public interface IStageData
{
    string StageID { get; }
    string TitleLocalized { get; }
    string AnalyticsTitle { get; }
    string DescriptionLocalized { get; }
    StageType StageType { get; }

    /// One of them is selected randomly.
    IReadOnlyList<string> BackgroundMusicClipReferences { get; }
}
