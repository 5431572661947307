/*
 * Compares the generated islands with their text maps and configuration, and returns each mistake
 * as a sentence that names the file. Mistakes goes through the islands, where Check looks at the
 * map as a whole and then at each tile, as a battle or as a prize. The star rewards are shared by
 * all islands and are checked once at the end.
 */
using Game.Campaign;
using Game.Rewards;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Content;

namespace Game.HexIsland.Making;

/// Checks the hex islands: every tile must be reachable, every battle playable, and all stars together must fill the reward bar.
sealed class IslandValidator(IGameStaticDataContainer content, VazovidiCycleConfigObject config, IslandStarRewardsConfig stars) : IContentValidator
{
    /// <summary>
    /// Pairs maps and cycles by position, which works because IslandTextMapConverter makes the maps
    /// in the order of the cycles.
    /// </summary>
    public IEnumerable<string> Mistakes()
        => content.Table<IslandMapCatalog>().Maps.Zip(config.cycles).SelectMany(pair => Check(pair.First, pair.Second)).Concat(StarMistakes());

    IEnumerable<string> Check(VazovidiMapData map, CycleData island)
    {
        // Reads the text map again, because the paths from the start tile are known only there and
        // not in VazovidiMapData.
        var (place, textMap) = ($"island/{map.Name}.txt", IslandTextMapConverter.Draw(map.Name));
        if (textMap.Tiles.Count(tile => tile.Thing == IslandTextMap.Tent) != 1) yield return $"{place}: there must be one tent";
        foreach (var tile in textMap.Unreachable) yield return $"{place}: no way leads to {tile} but through a tower";
        foreach (var ground in map.Land.Values.Distinct().Where(ground => !config.Grounds.ContainsKey($"{ground}")))
            yield return $"{place}: there is no ground \"{ground}\"";

        // Bosses count, towers don't, as their battles are optional. 20 battles, 3 bosses and 2
        // towers make 23 stars, which must be exactly totalStars.
        var plain = map.TileDatas.Count(tile => tile is { IsStageTile: true, IsRulesStage: false });
        if (plain != stars.totalStars) yield return $"{place}: {plain} stars can be won, but island/stars.json counts {stars.totalStars}";
        // A boss gets his StageID from his digit, so a digit used twice on a map gives two tiles
        // the same ID. Other battles are counted up and can't collide.
        foreach (var group in map.Bosses.GroupBy(tile => tile.Stage!.StageID).Where(group => group.Count() > 1))
            yield return $"{place}: two bosses are {group.Key}";

        foreach (var tile in map.TileDatas)
            foreach (var mistake in tile.Stage is { } stage ? Check(tile, stage) : CheckPrize(tile)) yield return $"{place}, {tile.Position}: {mistake}";
        if (island.Bosses.Any(boss => boss.Answers.Count == 0)) yield return $"island/cycles.json: {map.Name}: who has an answer to its bosses?";
    }

    IEnumerable<string> Check(VazovidiMapTileData tile, VazovidiStageData stage)
    {
        // Catches both cases: a boss tile without a boss, and a boss on any other tile.
        if (tile.IsBossStage != stage.HasBossEnemy) yield return "a boss waits on his tile and nowhere else";
        foreach (var difficulty in SagaDifficultyExtensions.VazovidiDifficulties)
        {
            // The pattern is evaluated before the comparison, so missing rules count as no rules.
            // A rule on a tile that isn't a tower is a mistake too.
            if (tile.IsRulesStage != stage.GetStartRules(difficulty) is { HasRules: true }) yield return $"a tower has its rule, also on {difficulty}";
            foreach (var mistake in content.CheckBoard(stage.StageID, stage.BattleMapTemplateRef, stage.EnemyDefinition(difficulty).Waves))
                yield return mistake;
        }
    }

    /// Checks the reward on a tile of the Mystery Island and returns the mistakes. It must be a chest on both difficulties or on neither, and must not be a
    /// pack with daily rewards.
    static IEnumerable<string> CheckPrize(VazovidiMapTileData tile)
    {
        PlayerReward?[] prizes = [.. SagaDifficultyExtensions.VazovidiDifficulties.Select(difficulty => tile.RewardPerDifficulty[difficulty])];
        // A missing prize is reported first and skips the chest comparison, which needs every
        // prize to be present.
        if (prizes.Any(prize => prize is null)) yield return "there is no prize on both difficulties";
        else if (prizes.Select(prize => prize!.IsProgressiveReward).Distinct().Count() > 1) yield return "a chest must be one on both difficulties";
        if (prizes.Any(prize => prize is { rewardType: RewardType.dailyPack })) yield return "one thing lies on a tile, no pack";
    }

    /// <summary>
    /// Without any cycles the star rewards aren't checked, so content without islands has no
    /// mistakes here.
    /// </summary>
    IEnumerable<string> StarMistakes() =>
        from difficulty in SagaDifficultyExtensions.VazovidiDifficulties
        where config.cycles.Count > 0 && (stars.GetTierCount(difficulty) != 1 || stars.totalStarsPerTier != stars.totalStars)
        select $"island/stars.json: {difficulty} needs one tier for all stars";
}
