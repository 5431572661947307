using Game.Rewards;
using Game.StaticData.Tables;
using Infrastructure.Localization;

namespace Game.Campaign.Episodes;

public sealed class EpisodeData
{
    public enum EpisodeState { Unavailable, EditorAvailable, Available }

    public required string episodeName { get; init; }
    public required int episodeNumber { get; init; }
    public EpisodeType episodeType { get; init; }
    public required int stagesAmount { get; init; }
    public string stageAddressPrefix { get; init; } = "CampaignStage";
    public string? backgroundMusicRef { get; init; }
    public EpisodeState state { get; init; } = EpisodeState.Available;

    /// The name of the artifact set that can be found in this episode. Null if there is none.
    public string? episodeArtifactSet { get; init; }

    /// The artifacts that each stage of the episode can give, in the order of the stages. Null for a difficulty without artifacts.
    public PerDifficultyData<IReadOnlyList<StageArtifactData>?> artifactDataPerDifficulty { get; init; } = new();
    public PerDifficultyData<IReadOnlyList<StageCharacterRewards>?> characterRewardsPerDifficulty { get; init; } = new();

    /// The reward for a blitz victory, which must be won within few turns, in every stage of the episode.
    public PerDifficultyData<PlayerReward?> PerDifficultyBlitzCompletionReward { get; init; } = new();

    public string EpisodeName => $"EpisodeNames.E{episodeNumber:D2}".TryTranslate() ?? episodeName;
    public bool IsAvailable => state == EpisodeState.Available;

    /// The id of a stage, such as "CampaignStage-E03-S07". Progress is saved under it.
    public string GetStageAddress(int stageNumber) => FormattableString.Invariant($"{stageAddressPrefix}-E{episodeNumber:D2}-S{stageNumber:D2}");

    public static string GetEpisodeNumericName(int episodeNumber) => "Campaign.Episode".Translate(("episodeNumber", episodeNumber));

    /// The name of a stage as shown to the player, such as "02-05".
    public static string GetStageName(int episodeNumber, int stageNumber) =>
        "Campaign.Stage".Translate(("episodeNumber", $"{episodeNumber:D2}"), ("stageNumber", $"{stageNumber:D2}"));
}
