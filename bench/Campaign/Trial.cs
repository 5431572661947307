using Game.Arena;
using Game.Battles;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Stages;
using Game.StaticData;
using Tests.Artifacts;
using Tests.Campaign;

/// A stage on one difficulty, and the party with which its balance is measured.
sealed record Trial(CampaignStageData Stage, EpisodeConfig Episode, int Number, SagaDifficulty Difficulty)
{
    const int Lessons = 6, EasyStages = 36, StagesOfANewcomer = 42;
    const double LeadOfVeterans = 1.3, NewcomerAtFirst = 1, NewcomerInTheEnd = .55, NewcomerBeyond = .05;

    /// Parties of different roles that every player can have by then: the first recruits, then the best common choices. Several parties take turns, since a
    /// stage can be easy for one and hard for another.
    static readonly string[] first = ["aldric", "pip", "brom", "lioba", "robin"];
    static readonly string[][] later =
    [
        ["aldric", "vesper", "brom", "lioba", "ravka"], ["aldric", "marina", "gristle", "robin", "lunara"], ["ossia", "elowen", "kelda", "pyrrha", "yrsa"],
        ["bombus", "odo", "kaya", "azhul", "moku"],
    ];

    static readonly double[] ahead = [1.2, .9, 1.1, .8, 1];

    /// The artifacts of a regular player, by the number of the stage across all difficulties. They have no set bonuses, which are an advantage of real players.
    static readonly (int Stage, int Rank, int Level)[] gear = [(36, 1, 4), (83, 1, 8), (209, 2, 8), (377, 4, 10), (533, 5, 12), (641, 6, 15), (int.MaxValue, 6, 15)];

    /// The heroes used to tune the campaign. If one of them changes, the whole campaign must be tuned again.
    public static IEnumerable<string> Yardstick => first.Union(later[0]);

    /// All stages on all difficulties, in the order in which players reach them.
    public static Trial[] All() =>
    [
        .. from difficulty in Enum.GetValues<SagaDifficulty>()
           from episode in DataLoader.Rows<EpisodeConfig>().Values
           from stage in DataLoader.gamesStaticData.Campaign.Stages.Values.Where(stage => stage.EpisodeNumberFromStageId() == episode.Episode).Index()
           select new Trial(stage.Item, episode, stage.Index + 1, difficulty),
    ];

    public StageBalance Strength => new(Episode.Episode, Number, Difficulty);
    public bool IsLesson => Difficulty == SagaDifficulty.Normal && Episode.Episode == 1 && Number <= Lessons;
    public bool IsBoss => Stage.GetBossData(Difficulty) != null;

    /// True for the stages that a newcomer can win without repeating any.
    public bool IsOnTheNewcomersWay => Difficulty == SagaDifficulty.Normal && Place <= StagesOfANewcomer;

    /// The intended win rate for a newcomer. It decreases from stage to stage, and is close to zero at the end.
    public double NewcomersGoal => Place <= EasyStages ? double.Lerp(NewcomerAtFirst, NewcomerInTheEnd, Place / (double)EasyStages)
        : double.Lerp(NewcomerInTheEnd, NewcomerBeyond, (Place - EasyStages) / (double)(StagesOfANewcomer - EasyStages));

    int Place => 12 * (Episode.Episode - 1) + Number;

    /// The highest difficulty only admits heroes of the land's faction.
    public bool IsForItsOwnHeroes => Difficulty == SagaDifficulty.UltraNightmare;

    /// Creates the party, by default with the stage's level. Except for newcomers, its heroes have different levels.
    public CharacterData[] Party(int? level = null, int turn = 0)
    {
        var defaultValue = level ?? Strength.Level;
        if (IsForItsOwnHeroes) return Grown(OwnHeroes, defaultValue);
        if (IsOnTheNewcomersWay) return Grown(Named(first), defaultValue);
        var party = Named(later[turn % later.Length]).Index();
        return [.. party.SelectMany(hero => Grown([hero.Item], (int)Math.Round(defaultValue * ahead[(hero.Index + turn / later.Length) % ahead.Length])))];
    }

    static IEnumerable<CharacterBaseData> Named(string[] names) => names.Select(name => DataLoader.Rows<CharacterBaseData>()[name]);

    CharacterData[] Grown(IEnumerable<CharacterBaseData> heroes, int level) =>
        [.. heroes.Select(hero => new CharacterData(hero.id, level, CharacterGrowthTables.RankForLevel(level), Strength.Ascension))];

    /// Five heroes of the land's faction with different roles, covering each category of roles. Legendary heroes are excluded, since not every player has one.
    IEnumerable<CharacterBaseData> OwnHeroes
    {
        get
        {
            var own = DataLoader.gamesStaticData.CharactersBaseData.InitializedCharactersBaseDatas
                .Where(hero => hero.type == CharacterTypes.CharacterTypeHero && hero.faction == Episode.Faction && hero.Rarity.IsLessRare(ObjectRarity.Legendary))
                .OrderByDescending(hero => hero.Rarity.RarityIndex()).ThenBy(hero => hero.id).DistinctBy(hero => hero.Role).ToArray();
            var oneOfEach = own.DistinctBy(hero => hero.Role.ToCategory()).ToArray();
            return oneOfEach.Concat(own.Except(oneOfEach)).Take(BattleInfo.MaxPartySize);
        }
    }

    /// The party's artifacts. Null for a newcomer. On the highest difficulty, they are those of the difficulty before.
    public Outfit? Outfit
    {
        get
        {
            if (IsOnTheNewcomersWay) return null;
            var index = 144 * (int)(IsForItsOwnHeroes ? Difficulty - 1 : Difficulty) + Place;
            var (from, to) = gear.Zip(gear.Skip(1)).Last(step => step.First.Stage <= index);
            var share = (index - from.Stage) / ((double)to.Stage - from.Stage);
            return new(from.Rank + (int)(share * (to.Rank - from.Rank)), from.Level + (int)(share * (to.Level - from.Level)));
        }
    }

    /// The level of returning players, for whom the turn limits of a blitz are intended.
    public int VeteransLevel => AutoBattles.LevelForStrength(LeadOfVeterans, Strength.Level, level => Party(level), Outfit);

    public AutoBattles.Outcome Fight(int seed, IEnumerable<PotentialStatus>? glory = null, int? level = null) =>
        AutoBattles.Fight(Party(level, turn: seed), Stage, Stage.EnemyDefinition(Difficulty), seed, Outfit, glory);

    public bool IsBlitz(AutoBattles.Outcome battle) => battle.IsFlawless && battle.Turns <= Stage.BlitzDefinitions[Difficulty].MaxTurns;

    /// Simulates a battle with other heroes than those used for tuning, and optionally with other artifacts.
    public AutoBattles.Outcome Fight(IEnumerable<CharacterBaseData> heroes, int seed, Outfit? outfit = null) =>
        AutoBattles.Fight(Grown(heroes, Strength.Level), Stage, Stage.EnemyDefinition(Difficulty), seed, outfit ?? Outfit);
}
