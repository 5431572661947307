using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Stages;
using Game.StaticData;
using Tests.Campaign;

/// One stage at one difficulty, and the five heroes by whom it is measured.
sealed record Trial(CampaignStageData Stage, EpisodePlan Episode, int Number, SagaDifficulty Difficulty)
{
    const int Lessons = 7, LandsOfTheFirstFive = 3;

    /// Of different roles, and such as every player has by then: the first recruits, later the best of them. Better heroes are a lead.
    static readonly string[] first = ["aldric", "pip", "brom", "lioba", "robin"], later = ["aldric", "vesper", "brom", "lioba", "ravka"];

    /// In the order of the road.
    public static Trial[] All() =>
    [
        .. from difficulty in Enum.GetValues<SagaDifficulty>()
           from episode in DataLoader.Rows<EpisodePlan>().Values
           from stage in DataLoader.gamesStaticData.Campaign.Stages.Values.Where(stage => stage.EpisodeNumberFromStageId() == episode.Episode).Index()
           select new Trial(stage.Item, episode, stage.Index + 1, difficulty),
    ];

    public StageStrength Strength => new(Episode.Episode, Number, Difficulty);
    public bool IsLesson => Difficulty == SagaDifficulty.Normal && Episode.Episode == 1 && Number <= Lessons;
    public bool IsBoss => Stage.GetBossData(Difficulty) != null;

    /// As far as somebody gets who only ever goes on.
    public bool IsOnTheNewcomersWay => Difficulty == SagaDifficulty.Normal && Episode.Episode <= LandsOfTheFirstFive;

    /// At the stage's level unless another is asked for.
    public CharacterData[] Party(int? level = null) =>
    [
        .. from name in IsOnTheNewcomersWay ? first : later
           let grown = level ?? Strength.Level
           select new CharacterData(DataLoader.Rows<CharacterBaseData>()[name].id, grown, GrowthLadders.RankForLevel(grown), Strength.Ascension),
    ];

    public AutoBattles.Outcome Fight(int seed) => AutoBattles.Fight(Party(), Stage, Stage.EnemyDefinition(Difficulty), seed);
}
