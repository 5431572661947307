/*
 * Provides the content for simulated players, mostly by passing calls on to the game's own
 * content, which is built from the real tables. Names, waves and parties differ, so that tests get
 * small, predictable values for them.
 */
using Game.Arena;
using Game.World;
using Infrastructure.Cloud;
using Tests.Campaign;

namespace Tests.Cloud;

/// The game's own simulated players, whose parties don't need another player for their artifacts.
sealed class PlainWorld(bool isPeopled) : ISimulatedPlayersContent
{
    readonly SimulatedPlayersContent real = new(
        RealContent.Tables.Table<SimulatedPlayersConfig>(), RealContent.Tables, RealContent.Tables.GameEconomyDataObject, new(() => AutoBattles.Factory), null!, RealContent.Tables.Table<MainArenaTiers>(), null!);

    /// <summary>
    /// Without people, only the beginnings of names are empty. Endings, guilds and heroes stay
    /// real.
    /// </summary>
    public IReadOnlyList<string> NameBeginnings => isPeopled ? real.NameBeginnings : [];
    public IReadOnlyList<string> NameEndings => real.NameEndings;
    public IReadOnlyList<SimulatedGuildProfile> Guilds => real.Guilds;
    public IReadOnlyList<int> AvatarHeroIds => real.AvatarHeroIds;

    public SimulatedPlayerProgressData StatsAfter(double days) => real.StatsAfter(days);
    public double? DaysUntilWon(string stageId, int difficulty) => real.DaysUntilWon(stageId, difficulty);
    /// <summary>
    /// The same for all stages and difficulties, so a test needn't know the stage tables.
    /// </summary>
    public int WavesOf(string stageId, int difficulty) => 3;
    /// <summary>
    /// Depends on the days alone: after 5 days the power is 7 + 5 = 12, whatever the seed and
    /// requirements. The doubled braces mark inserted values, so that single ones remain part of
    /// the JSON. ReadParty hands such text to the real content, so its form has to match.
    /// </summary>
    public string PartyOf(int seed, int days, SimulatedPartyRequirements requirements) => $$"""{ "power": {{7 + days}}, "characters": [{ "extendedCharacter": { "baseId": 18, "level": 3 } }], "artifacts": [] }""";
    /// <summary>
    /// Goes through PartyOf above rather than the real content, which would bring back real
    /// parties. The result has one party per player, in the same order.
    /// </summary>
    public IReadOnlyList<string> PartiesOf(IReadOnlyList<SimulatedPlayerSeed> players, SimulatedPartyRequirements requirements) => [.. players.Select(lord => PartyOf(lord.Seed, lord.Days, requirements))];
    public string? ReadParty(string party) => real.ReadParty(party);
    /// <summary>
    /// From here on, scores, bosses and chat come from the real tables, so expected values in tests
    /// change with these.
    /// </summary>
    public int ArenaScoreAfter(double days) => real.ArenaScoreAfter(days);
    public int ArenaScoreAtLevel(int level) => real.ArenaScoreAtLevel(level);
    public (int Win, int Loss) ArenaPointsOf(int attackerScore, int defenderScore) => real.ArenaPointsOf(attackerScore, defenderScore);
    public (int Tier, int MinScore) ArenaStepOf(int score, int rank) => real.ArenaStepOf(score, rank);
    public int TowerLevelAfter(double days) => real.TowerLevelAfter(days);
    public SeasonalArenaBonuses FavoritesOf(int period) => real.FavoritesOf(period);
    public int BossHealth(int bossType, int difficulty) => real.BossHealth(bossType, difficulty);
    public string BossStage(int bossType, int? league) => real.BossStage(bossType, league);
    public int BossDamage(int partyPower, int bossType, int difficulty) => real.BossDamage(partyPower, bossType, difficulty);
    public int BossChest(int damage, int bossType, int difficulty) => real.BossChest(damage, bossType, difficulty);
    public IReadOnlyList<string> ChatLines(string languageCode) => real.ChatLines(languageCode);
    public string? AnswerTo(string question, string languageCode) => real.AnswerTo(question, languageCode);
    public string Notice(ChatNoticeKind notice, string languageCode, string name) => real.Notice(notice, languageCode, name);
    public bool IsOffensive(string text) => real.IsOffensive(text);
}
