namespace Infrastructure.Cloud;

/// What the simulated players are made of, which the game's tables and rules hold for the server. The same arguments always give the same.
public interface ISimulationContent
{
    /// First parts and last parts of names, of which any two fit together.
    IReadOnlyList<string> NameBeginnings { get; }
    IReadOnlyList<string> NameEndings { get; }
    IReadOnlyList<SimulatedGuild> Guilds { get; }
    /// Heroes who may stand for a player.
    IReadOnlyList<int> Faces { get; }

    /// Whom a regular player has become after so many days.
    SimulatedPlayerStats FiguresAfter(double days);

    /// When a regular player first wins there; null for a stage that isn't known. The difficulty is the game's number.
    double? DaysUntilWon(string stageId, int difficulty);
    /// 1 for a stage that isn't known.
    int WavesOf(string stageId, int difficulty);

    /// A party as the boards send it: "power", "characters", "dragon", "globalStatuses" and "artifacts" in a JSON object.
    string PartyOf(int seed, int days, SimulatedPartyRequirements wish);

    /// The same for several lords, side by side on as many threads as there are.
    IReadOnlyList<string> PartiesOf(IReadOnlyList<SimulatedPlayerSeed> lords, SimulatedPartyRequirements wish);

    /// The same party with nothing but what every game can read. Null where there is none.
    string? ReadParty(string party);

    /// Where a regular player stands in the arenas after so many days.
    int ArenaScoreAfter(double days);

    /// Where players of that level begin to stand in them.
    int ArenaScoreAtLevel(int level);

    /// What a won and a lost attack do to the attacker's score; a loss is below 0.
    (int Win, int Loss) ArenaPointsOf(int attackerScore, int defenderScore);

    /// The step of the ladder. The highest has few places: with a higher rank it is the one below.
    (int Tier, int MinScore) ArenaStepOf(int score, int rank = 0);
    int TowerLevelAfter(double days);

    /// Whom the arenas help in such a period, counted from the first.
    SeasonFavorites FavoritesOf(int period);

    /// What the boss of a guild can bear. Types and difficulties are the game's numbers.
    int BossHealth(int bossType, int difficulty);
    /// Where the guilds of a league fight him, for PartyOf.
    string BossStage(int bossType, int? league);
    /// What a party of so much power takes from him in one battle.
    int BossDamage(int partyPower, int bossType, int difficulty);
    /// How good a chest so much damage wins; 0 for none.
    int BossChest(int damage, int bossType, int difficulty);

    /// Short lines that anybody may say in a chat, in one of the game's languages.
    IReadOnlyList<string> ChatLines(string languageCode);

    /// What somebody who knows the game says to such a question. Null where nothing fits.
    string? AnswerTo(string question, string languageCode);

    /// What the game itself says in a chat.
    string Notice(ChatNotice notice, string languageCode, string name);

    /// Whether it holds a word that nobody should have to read.
    bool IsOffensive(string text);
}

/// Not a struct: the runtime would have to compile lists of them while the player waits for his rivals.
public sealed record SimulatedPlayerSeed(int Seed, int Days);

public sealed record SimulatedGuild(string Name, string Tag, string Motto);

/// Levels go up to the highest; then each prestige begins anew.
public sealed record SimulatedPlayerStats(int Level, int Prestige, int PrestigeLevel, int PartyPower, int ArmyPower, int Heroes, int Dragons);

/// Null is no wish. Class, faction and difficulty are the game's numbers; the stage is one whose rules the party must keep.
public sealed record SimulatedPartyRequirements(int? ClassId = null, int? Faction = null, string? StageId = null, int Difficulty = 0, int Size = 5);

/// The game's numbers: a faction, and some heroes and dragons by name.
public sealed record SeasonFavorites(int Faction, IReadOnlyList<int> Heroes, IReadOnlyList<int> Dragons);

public enum ChatNotice { Joined, Left, NewLeader, NewOfficer, Recruiting, Welcome, ChestFull, ChestFullAgain, ChestFullAtLast }
