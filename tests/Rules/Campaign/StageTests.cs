/*
 * Checks the stage data and the order of stages, mostly on the real campaign tables. The first
 * tests cover enemy levels per wave, ids, the daily boss and the start rules, and the lookup
 * service is asked for neighbours of a stage. The last test lets one newcomer fight through the
 * first two episodes and holds the win rates within bounds, so a change of balance or content can
 * fail it.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Stages;
using Game.StaticData;
using Xunit;

namespace Tests.Campaign;

public class StageTests
{
    static readonly GameStaticDataContainer content = RealContent.Tables;
    readonly EpisodeMapLookupService lookup = new(content.Campaign);

    /// <summary>
    /// The first wave has 70% of the level, the second 85%, later ones all of it. Halves go to the
    /// even number: 42.5 gives 42 and 17.5 gives 18. The result is then kept in range: rank 3 lifts
    /// 24.5 and 29.75 to 31, and 630 falls to 600.
    /// </summary>
    [Theory]
    [InlineData(50, 1, "35 42 50 50")]
    [InlineData(25, 1, "18 21 25 25")]
    [InlineData(35, 3, "31 31 35 35")]
    [InlineData(900, 6, "600 600 600 600")]
    public void EarlyWavesAreWeaker(int level, int rank, string levels) =>
        Assert.Equal(levels, string.Join(' ', Enumerable.Range(0, 4).Select(wave => new StageEnemyDefinitions(level, rank, 0, []).DetermineLevelForEnemyWave(wave))));

    [Fact]
    public void AllEnemiesComeInTheOrderOfTheirWaves()
    {
        // This local hides the static field of the same name. It keeps the tables in place while
        // the factory creates the enemies.
        using var content = DataLoader.Replace(RealContent.Tables);
        var (kaya, aldric) = (RealContent.IdOf("kaya"), RealContent.IdOf("aldric"));
        var enemies = new StageEnemyDefinitions(40, 1, 0, [new([kaya, aldric]), new([kaya])]).AllEnemies(AutoBattles.Factory);
        // Of level 40, 70% is 28 for the first wave and 85% is 34 for the second.
        Assert.Equal([(kaya, 28), (aldric, 28), (kaya, 34)], enemies.Select(enemy => (enemy.BaseId, enemy.Level)));
    }

    [Theory]
    [InlineData("CampaignStage-E07-S02", 7)]
    [InlineData("CampaignStage-E-S02", -1)]
    [InlineData("Stage5", -1)]
    [InlineData("A-Ex-1", -1)]
    public void AStageKnowsItsEpisode(string id, int episode) => Assert.Equal(episode, new CampaignStageData { StageID = id }.EpisodeNumberFromStageId());

    [Fact]
    public void TheBossOfTheDayLeavesTheWrittenStageAsItIs()
    {
        StageEnemyDefinitions written = new(1, 1, 0, []), today = new(50, 3, 0, []);
        var stage = new GuildBossStageData { StageID = "boss", EnemyDefinitions = written, EnemyExtrasDefinitions = written };
        var fought = stage.UpdateInMemoryToGuildBossData(today, battleRules: null, default);
        // The day's enemies go into a copy: the extras are carried over, and the stage it was made
        // from keeps its own enemies.
        Assert.Equal((today, written, written), (fought.EnemyDefinition(SagaDifficulty.Hard), fought.EnemyExtrasDefinitions, stage.EnemyDefinitions));
    }

    [Fact]
    public void TheHardestDifficultyBelongsToTheFactionOfTheEpisode()
    {
        var stage = content.Campaign.Stages["CampaignStage-E03-S01"];
        Assert.Null(stage.GetStartRules(SagaDifficulty.Nightmare));
        // The rules are one shared instance for these two stages of the episode, so changing them
        // through one stage would change them for the other.
        Assert.Same(content.Campaign.Stages["CampaignStage-E03-S02"].GetUltraNightmareRules(), stage.GetStartRules(SagaDifficulty.UltraNightmare));
        Assert.Equal(CharacterFaction.Tainted, Assert.Single(stage.GetUltraNightmareRules()!.IndividualRules!).Faction);
    }

    [Fact]
    public void StagesFollowEachOtherFromEpisodeToEpisode()
    {
        Assert.Equal("CampaignStage-E01-S02", lookup.GetNextStageIdInGame("CampaignStage-E01-S01"));
        // Episode 1 has 12 stages, so its last one leads to the next episode. Going back within an
        // episode stops at its first stage instead.
        Assert.Equal("CampaignStage-E02-S01", lookup.GetNextStageIdInGame("CampaignStage-E01-S12"));
        Assert.Null(lookup.GetNextStageIdInGame(lookup.GetLastStageInEpisode(EpisodeType.Story, lookup.MaxEpisodeNumber)!.stageId));
        Assert.Null(lookup.GetStageInEpisode(0, 1, EpisodeType.Story));
        Assert.Null(lookup.GetPrevStageInEpisode(lookup.GetFirstStageInEpisode(EpisodeType.Story, 2)!));
        // 12 stages with 3 stars each.
        Assert.Equal(36, lookup.GetStarCountForEpisode(EpisodeType.Story, 1));
        Assert.Equal("2-5", lookup.FindStageInGame(stage => stage is { episodeNumber: > 1, stageNumber: 5 }, EpisodeType.Story)!.DisplayName);
    }

    /// The first tutorial stages are short and can be won without upgrades.
    [Fact]
    public void ANewcomerWinsTheFirstSixStagesAndHasToGrowForTheSecondEpisode()
    {
        using var scope = DataLoader.Replace(content);
        var newcomer = new Newcomer();
        var stages = content.Campaign.Stages.Values.ToArray();
        // The slices rely on the stages being listed in campaign order, with 12 to an episode.
        var (tutorials, rest, second) = (stages[..6], stages[6..12], stages[12..24]);

        Assert.All(tutorials, stage => Assert.True(newcomer.Play(stage, battles: 20) is { Percent: 100, Turns: < 12 }, stage.title));
        // The same newcomer goes through all four checks, so their order matters. The second
        // episode is tried here before the remaining stages are played, and again at the end, when
        // the rate must have risen from at most 10 to at least 50.
        Assert.InRange(second.Average(stage => newcomer.Try(stage, battles: 4).Percent), 0, 10);
        Assert.All(rest, stage => Assert.InRange(newcomer.Play(stage, battles: 20).Percent, 60, 100));
        Assert.InRange(second.Average(stage => newcomer.Play(stage, battles: 10).Percent), 50, 90);
    }
}
