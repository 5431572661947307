namespace Game.Stages;

public interface IStageData
{
    string StageID { get; }
    string TitleLocalized { get; }
    string AnalyticsTitle { get; }
    string DescriptionLocalized { get; }
    StageType StageType { get; }

    /// The music tracks for the stage, one of which is selected randomly.
    IReadOnlyList<string> BackgroundMusicClipReferences { get; }
}
