/*
 * Checks the real campaign content: the make-up of its lands, whether each stage can be won, how
 * StageEnemiesBuilder fills the waves, and which mistakes CampaignPrizesValidator finds. The tests
 * share the tables in static fields. Those that fight or validate first put these tables into
 * DataLoader for the length of a scope, while those of the builder hand them over directly.
 * Battles run through AutoBattles with a fixed seed, so a failure can be repeated.
 */
using Game.Battles.Map;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Rewards;
using Game.Stages;
using Game.StaticData;
using Tests.Infrastructure;
using Xunit;

namespace Tests.Campaign;

public sealed class LandsTests
{
    static readonly GameStaticDataContainer content = RealContent.Tables;
    static readonly CampaignStageData[] stages = [.. content.Campaign.Stages.Values];

    [Fact]
    public void Each_land_has_looks_boards_and_enemies_of_its_own_and_ends_with_its_boss()
    {
        using var scope = DataLoader.Replace(content);
        // Three sceneries for each land. One that two lands share would lower the distinct count.
        Assert.Equal(3 * content.Campaign.Indices.Count, stages.Select(stage => stage.SceneryName).Distinct().Count());
        Assert.All(stages.GroupBy(stage => stage.EpisodeNumberFromStageId()), land =>
        {
            var enemies = land.SelectMany(stage => stage.EnemyDefinition(default).Waves).SelectMany(wave => wave.EnemyIds).Distinct()
                .Select(content.CharactersBaseData.GetCharacterBaseById).ToArray();
            Assert.All(enemies, enemy => Assert.Equal(CharacterFactionExtenstion.CampaignFactionForEpisode(land.Key), enemy.faction));
            Assert.InRange(enemies.Count(enemy => enemy.type == CharacterTypes.CharacterTypeEnemy), 4, 9);
            Assert.InRange(land.DistinctBy(stage => stage.BattleMapTemplateRef).Count(), 5, 12);
            // GroupBy keeps the order of the tables, so the stage with the boss must be the last
            // of its land there.
            Assert.All(Enum.GetValues<SagaDifficulty>(), difficulty => Assert.NotNull(land.Last().GetBossData(difficulty)));

            // The first four stages of land 1 are exempt from the two rules below. A board that
            // several stages use counts once for each of them.
            EnemyWaveNavigationGrid[] boards = [.. land.Skip(land.Key == 1 ? 4 : 0).SelectMany(stage => content.BattleMaps[stage.BattleMapTemplateRef].Areas)];
            // At least two thirds, in whole numbers to avoid rounding: of 12 boards 8 are enough,
            // as 24 >= 24, but 7 are not, as 21 < 24.
            Assert.True(3 * boards.Count(board => Has(board, tile => tile.Elevation > 0)) >= 2 * boards.Length, "heights");
            // At least half: of 11 boards 6 are needed, as 12 >= 11.
            Assert.True(2 * boards.Count(board => Has(board, tile => tile.TileConfig.AppliesStatus != null)) >= boards.Length, "tile objects");
        });

        static bool Has(EnemyWaveNavigationGrid board, Func<BattleMapTileData, bool> what) => Enumerable.Range(0, board.Count).Any(tile => what(board[tile]!));
    }

    [Fact]
    public void Every_stage_is_fought_to_its_end_without_an_error()
    {
        using var scope = DataLoader.Replace(content);
        using var reports = new Reports();
        // Twice the highest hero level makes the party so strong that a lost or endless battle
        // points to the stage and not to the heroes.
        CharacterData[] party = [.. from name in (string[])["aldric", "brom", "pip", "robin", "lioba"] select new CharacterData(RealContent.IdOf(name), 2 * CharacterGrowthTables.HIGHEST_HERO_LEVEL, 6, 6)];
        // Fight throws if a battle ends in neither victory nor defeat, and the limit on turns also
        // catches victories that drag on.
        Assert.All(stages, stage => Assert.True(
            AutoBattles.Fight(party, stage, stage.EnemyDefinition(SagaDifficulty.Hard), seed: 0) is { IsWon: true, Turns: < 60 }, stage.AnalyticsTitle));
        Assert.Empty(reports.Messages);
    }

    /// The heroes are healed after the battle.
    [Fact]
    public void A_victory_is_flawless_only_if_nobody_has_fallen()
    {
        using var scope = DataLoader.Replace(content);
        // The champion wins alone and stays on his feet. The beginner on level 1 falls beside him,
        // which makes the second victory no longer flawless.
        var (stage, champion, beginner) = (content.Campaign.Stages["CampaignStage-E05-S05"], new CharacterData(RealContent.IdOf("aldric"), 300, 6, 6), new CharacterData(RealContent.IdOf("pip"), 1, 1, 0));
        Assert.True(Fight(champion) is { IsFlawless: true });
        Assert.True(Fight(champion, beginner) is { IsWon: true, IsFlawless: false });

        AutoBattles.Outcome Fight(params CharacterData[] party) => AutoBattles.Fight(party, stage, stage.EnemyDefinition(default), seed: 0);
    }

    /// <summary>
    /// The plain waves hold 3, 4 and 4 enemies. Two more both go to the last wave, 99 more fill
    /// each wave up to six, and 99 fewer still leave two in each.
    /// </summary>
    [Theory]
    [InlineData(0, "3 4 4")]
    [InlineData(2, "3 4 6")]
    [InlineData(99, "6 6 6")]
    [InlineData(-99, "2 2 2")]
    public void Waves_grow_as_far_as_their_boards_have_room_and_never_lose_their_boss(int more, string sizes)
    {
        var enemiesBuilder = new StageEnemiesBuilder(content.Rows<EpisodeConfig>()["red-steppe"], 12, content.Rows<CharacterBaseData>(), content.BattleMaps);
        var enemies = enemiesBuilder.Define(SagaDifficulty.Nightmare, new(more, Levels: 999));
        Assert.Equal(sizes, string.Join(' ', enemies.Waves.Select(wave => wave.EnemyIds.Count)));
        // Single asks for exactly one: the boss stays when the last wave shrinks to two, and is
        // not doubled when it grows to six.
        Assert.Single(enemies.Waves[^1].EnemyIds, RealContent.IdOf("khan-ulgar"));
        // The 999 extra levels are cut off at the highest enemy level.
        Assert.Equal((CharacterGrowthTables.HIGHEST_ENEMY_LEVEL, 6), (enemies.Level, enemies.Rank));
    }

    /// <summary>
    /// On stage 1 Normal shows two kinds of enemy and Hard already four. The queen joins only on
    /// stage 12.
    /// </summary>
    [Theory]
    [InlineData(1, SagaDifficulty.Normal, "dart-huntress spear-dancer")]
    [InlineData(1, SagaDifficulty.Hard, "dart-huntress night-prowler spear-dancer vine-priestess")]
    [InlineData(12, SagaDifficulty.Hard, "dart-huntress night-prowler queen-itzala spear-dancer vine-priestess")]
    public void A_land_shows_one_enemy_after_the_other_and_later_all_at_once(int stage, SagaDifficulty difficulty, string expected)
    {
        var (characters, jungle) = (content.Rows<CharacterBaseData>(), content.Rows<EpisodeConfig>()["emerald-jungle"]);
        var enemies = new StageEnemiesBuilder(jungle, stage, characters, content.BattleMaps).Define(difficulty, default).Waves.SelectMany(wave => wave.EnemyIds).ToHashSet();
        // Sorted by key, so it does not matter in which wave an enemy appears.
        Assert.Equal(expected, string.Join(' ', characters.Where(row => enemies.Contains(row.Value.id)).Select(row => row.Key).Order()));
    }

    [Fact]
    public void The_check_tells_of_recruits_who_never_come_poor_gifts_and_tiers_that_use_up_the_stars()
    {
        using var scope = DataLoader.Replace(content);
        // The only entry belongs to the second stage and gives 1 gold, far less than the 220 of a
        // plain first victory. The first stage has no entry, which is the mistake about its
        // recruit.
        var firstRewards = new FtueRewardsDataObject { FtueStageRewardsData = [new() { stageId = stages[1].StageID, rewards = [new(RewardType.gold, 1), new(RewardType.diamond, 5)] }] };
        var real = content.Table<StarsProgressRewardsConfig>();
        // 396 is 11 times 36, while the check expects 432, which is 12 times 36. The rewards
        // themselves are the real ones.
        var stars = new StarsProgressRewardsConfig { totalStars = 396, totalStarsPerTier = 36, rewardsPerDifficulty = real.rewardsPerDifficulty, finalReward = real.finalReward };

        var mistakes = new CampaignPrizesValidator(content, content.Rows<EpisodeConfig>(), firstRewards, stars).Mistakes().ToArray();

        Assert.Contains("campaign/first-rewards.json: CampaignStage-E01-S01: without an entry its recruit never comes", mistakes);
        // Single also demands that no other mistake names this stage, whereas Contains leaves room
        // for more.
        Assert.Equal("campaign/first-rewards.json: CampaignStage-E01-S02: poorer than a plain first victory, which gives 220 gold", Assert.Single(mistakes, text => text.Contains("E01-S02")));
        Assert.Contains("campaign/stars.json: totalStars must be 432", mistakes);
        Assert.Contains("campaign/stars.json: the tiers of Hard leave no stars for the final reward", mistakes);
    }
}
