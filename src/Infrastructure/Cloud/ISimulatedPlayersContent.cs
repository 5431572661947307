namespace Infrastructure.Cloud;

/// Data and rules from which the backend simulates other players. Provided by the game's content. The same arguments always give the same result.
public interface ISimulatedPlayersContent
{
    /// The first parts of simulated players' names. Each fits all NameEndings.
    IReadOnlyList<string> NameBeginnings { get; }
    IReadOnlyList<string> NameEndings { get; }
    IReadOnlyList<SimulatedGuildProfile> Guilds { get; }
    /// The ids of the heroes whose portraits players can use as their avatar.
    IReadOnlyList<int> AvatarHeroIds { get; }

    /// The level, power and army of a regular player after this many days.
    SimulatedPlayerProgressData StatsAfter(double days);

    /// The estimated number of days after which an average player first wins this stage. Null for an unknown stage. `difficulty` is the numeric value of the
    /// game's enum.
    double? DaysUntilWon(string stageId, int difficulty);
    /// The number of waves in this stage, at least 1. 0 for an unknown stage.
    int WavesOf(string stageId, int difficulty);

    /// Creates the party of a simulated player who has made the progress of this many days. The seed determines its random parts. The result has the format
    /// of leaderboards: a JSON object with "power", "characters", "dragon", "globalStatuses" and "artifacts".
    string PartyOf(int seed, int days, SimulatedPartyRequirements requirements);

    /// Creates the parties of several simulated players in parallel. Each is a JSON text in the format of leaderboards.
    IReadOnlyList<string> PartiesOf(IReadOnlyList<SimulatedPlayerSeed> players, SimulatedPartyRequirements requirements);

    /// Checks a party that a client sent, and removes everything that other clients couldn't read. Null if nothing valid remains.
    string? ReadParty(string party);

    /// The arena score that a regular player has after playing for this many days.
    int ArenaScoreAfter(double days);

    /// The arena score with which simulated players of this level begin.
    int ArenaScoreAtLevel(int level);

    /// The change of the attacker's score after a victory and after a defeat, which is negative.
    (int Win, int Loss) ArenaPointsOf(int attackerScore, int defenderScore);

    /// The arena tier of a player with this score and rank, and the score at which the tier begins. The highest tier has few places, so a player with a worse
    /// rank is in the one below. Rank 0 ignores this limit.
    (int Tier, int MinScore) ArenaStepOf(int score, int rank = 0);
    int TowerLevelAfter(double days);

    /// The faction, heroes and dragons with an advantage in this season of the arenas. A season lasts two weeks.
    SeasonalArenaBonuses FavoritesOf(int period);

    /// The health of a guild boss. Types and difficulties are the numbers of the game's enums.
    int BossHealth(int bossType, int difficulty);
    /// The id of the stage in which guilds of this league fight the boss.
    string BossStage(int bossType, int? league);
    /// The damage that a party of this power deals to a guild boss in one battle. `bossType` and `difficulty` are the numbers of the game's enums.
    int BossDamage(int partyPower, int bossType, int difficulty);
    /// The level of a guild boss's chest for this damage. 0 for no chest.
    int BossChest(int damage, int bossType, int difficulty);

    /// Short chat lines for simulated players, in this language.
    IReadOnlyList<string> ChatLines(string languageCode);

    /// An answer for a simulated player to this chat question. Null if none fits.
    string? AnswerTo(string question, string languageCode);

    /// The text of a system message in a chat.
    string Notice(ChatNoticeKind notice, string languageCode, string name);

    bool IsOffensive(string text);
}

/// The values from which a simulated player's party is created. A class, because the runtime would compile lists of structs first, which delays the arena's
/// opening.
public sealed record SimulatedPlayerSeed(int Seed, int Days);

public sealed record SimulatedGuildProfile(string Name, string Tag, string Motto);

/// The progress of a simulated player. Prestige is the number of times that he has started again after the highest level, PrestigeLevel the level that he has
/// reached since the last time. PartyPower is the power of his party, ArmyPower that of all his characters.
public sealed record SimulatedPlayerProgressData(int Level, int Prestige, int PrestigeLevel, int PartyPower, int ArmyPower, int Heroes, int Dragons);

/// Requirements for a simulated party. Null means any. Class, faction and difficulty are numbers of the game's enums; StageId is a stage whose restrictions
/// the party must follow.
public sealed record SimulatedPartyRequirements(int? ClassId = null, int? Faction = null, string? StageId = null, int Difficulty = 0, int Size = 5);

/// The faction, heroes and dragons with an advantage in the arenas. Numbers of the game's enum, and ids.
public sealed record SeasonalArenaBonuses(int Faction, IReadOnlyList<int> Heroes, IReadOnlyList<int> Dragons);

public enum ChatNoticeKind { Joined, Left, NewLeader, NewOfficer, Recruiting, Welcome, ChestFull, ChestFullAgain, ChestFullAtLast }
