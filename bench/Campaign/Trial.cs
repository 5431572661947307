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

/// One stage at one difficulty, and the five heroes by whom it is measured.
sealed record Trial(CampaignStageData Stage, EpisodeConfig Episode, int Number, SagaDifficulty Difficulty)
{
    const int Lessons = 6, EasyStages = 36, StagesOfANewcomer = 42;
    const double LeadOfVeterans = 1.3, NewcomerAtFirst = 1, NewcomerInTheEnd = .55, NewcomerBeyond = .05;

    /// Of different roles, and such as every player has by then: the first recruits, later the best of them. What is easy for some may be hard for others, so parties take turns.
    static readonly string[] first = ["aldric", "pip", "brom", "lioba", "robin"];
    static readonly string[][] later =
    [
        ["aldric", "vesper", "brom", "lioba", "ravka"], ["aldric", "marina", "gristle", "robin", "lunara"], ["ossia", "elowen", "kelda", "pyrrha", "yrsa"],
        ["bombus", "odo", "kaya", "azhul", "moku"],
    ];

    static readonly double[] ahead = [1.2, .9, 1.1, .8, 1];

    /// What a regular player's heroes wear from these stages on, counted through all difficulties. Sets are a lead.
    static readonly (int Stage, int Rank, int Level)[] gear = [(36, 1, 4), (83, 1, 8), (209, 2, 8), (377, 4, 10), (533, 5, 12), (641, 6, 15), (int.MaxValue, 6, 15)];

    /// Whoever changes them has to tune the whole campaign anew.
    public static IEnumerable<string> Yardstick => first.Union(later[0]);

    /// In the order of the road.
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

    /// As far as somebody gets who only ever goes on.
    public bool IsOnTheNewcomersWay => Difficulty == SagaDifficulty.Normal && Place <= StagesOfANewcomer;

    /// How often such a one shall win it: ever less on the way, and on its last stages hardly any more.
    public double NewcomersGoal => Place <= EasyStages ? double.Lerp(NewcomerAtFirst, NewcomerInTheEnd, Place / (double)EasyStages)
        : double.Lerp(NewcomerInTheEnd, NewcomerBeyond, (Place - EasyStages) / (double)(StagesOfANewcomer - EasyStages));

    int Place => 12 * (Episode.Episode - 1) + Number;

    /// The hardest difficulty lets only those fight who are at home in the land.
    public bool IsForItsOwnHeroes => Difficulty == SagaDifficulty.UltraNightmare;

    /// At the stage's level unless another is asked for. Who isn't new has somebody who is ahead of the others, and somebody who lags behind.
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

    /// Five of different roles, one for each part in a party at least. Nobody needs luck to have them, so there is no legend among them.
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

    /// None on the newcomer's way. A land's own heroes wear what the best have worn a difficulty before.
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

    /// Of those for whom a blitz is made: they come back to what they have won.
    public int VeteransLevel => AutoBattles.LevelForStrength(LeadOfVeterans, Strength.Level, level => Party(level), Outfit);

    public AutoBattles.Outcome Fight(int seed, IEnumerable<PotentialStatus>? glory = null, int? level = null) =>
        AutoBattles.Fight(Party(level, turn: seed), Stage, Stage.EnemyDefinition(Difficulty), seed, Outfit, glory);

    public bool IsBlitz(AutoBattles.Outcome battle) => battle.IsFlawless && battle.Turns <= Stage.BlitzDefinitions[Difficulty].MaxTurns;

    /// By others than those for whom the stage is tuned, and in other outfits if need be.
    public AutoBattles.Outcome Fight(IEnumerable<CharacterBaseData> heroes, int seed, Outfit? outfit = null) =>
        AutoBattles.Fight(Grown(heroes, Strength.Level), Stage, Stage.EnemyDefinition(Difficulty), seed, outfit ?? Outfit);
}
