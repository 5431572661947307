/*
 * Collects mistakes in the dungeon content as lines of text and changes nothing. Mistakes runs its
 * own queries over the dungeon index, the player levels and the yearly seasons, and adds what the
 * helpers find: Check looks at one dungeon's name, prices and boards, Steps at how its enemies'
 * levels rise, and PortalMistakes at the wave table of the phantom portals. They read the same
 * DungeonIndex, so a change to its tables can show up in several of these checks at once.
 */
using Game.Campaign;
using Game.Players.Levels;
using Game.Players.Seasons;
using Game.Stages;
using Game.StaticData;
using Game.Summons;
using Infrastructure.Content;

namespace Game.Dungeons.Making;

/// Checks that every type of dungeon is defined, that every dungeon level has a price and can be played, and that each tab of the dungeon list always has an
/// open dungeon.
sealed class DungeonsValidator(IGameStaticDataContainer content) : IContentValidator
{
    /// The highest allowed increase of the enemies' level from one dungeon level to the next.
    const int HighestStep = 200;

    static readonly UnlockItemType[] openByLevel = [UnlockItemType.Dragons, UnlockItemType.AccessoriesRovuvode];

    DungeonIndex Index => content.Table<DungeonIndex>();

    /// <summary>
    /// The list is filled before it is returned, so an exception in one check loses the findings of
    /// the others. Counting with != 1 reports a missing dungeon type as well as a doubled one. The
    /// last query goes from a season's host to his dungeon, whose reward icons must include the
    /// currency of each summon of that season.
    /// </summary>
    public IEnumerable<string> Mistakes() =>
    [
        .. from type in Enum.GetValues<RovuvodeType>()
           where Index.Dungeons.Count(dungeon => dungeon.Type == type) != 1
           select $"dungeons/dungeons.json: there must be one dungeon {type}",
        .. Index.Dungeons.SelectMany(Check),
        .. Index.Dungeons.SelectMany(Steps),
        .. from category in Enum.GetValues<RovuvodeCategory>()
           from day in Enum.GetValues<DayOfWeek>()
           where !Index.Dungeons.Any(dungeon => dungeon.Type.ToCategory() == category && dungeon.IsOpenOn(day))
           select $"dungeons/dungeons.json: on {day} all of {category} are closed",
        .. from feature in openByLevel
           where !PlayerLevelTable.Levels.Any(level => level.Benefits.UnlockedFeatures.Contains(feature))
           select $"players: {feature} must open by level, since its tab tells at which one",
        .. PortalMistakes(),
        .. from season in content.Table<SeasonConfigsContainer>().Yearly.Select(yearly => yearly.Season)
           from host in season.MiniEventDataObjects
           from dungeon in Index.Dungeons.Where(dungeon => dungeon.Type == host.SeasonalBossType)
           from summon in season.SummonConfigs
           where !dungeon.RewardIcons.Any(prize => prize.itemId == summon.cost?.currency.ToItemId())
           select $"dungeons/dungeons.json: {dungeon.AnalyticsName} doesn't pay for {summon.analyticsName}, which opens with his season",
    ];

    IEnumerable<string> Check(RovuvodeDefinition dungeon)
    {
        var place = $"dungeons/dungeons.json: {dungeon.AnalyticsName}";
        if (!dungeon.AnalyticsName.All(char.IsAsciiLetterOrDigit))
            yield return $"{place}: the name goes into the ids of its levels, and may have only letters and digits";
        foreach (var difficulty in dungeon.Type.ToCategory().Difficulties)
            foreach (var (level, stage) in dungeon.Stages.Index())
            {
                if (dungeon.EnergyRangesPerDifficulty[difficulty].GetEnergyCost(level) <= 0) yield return $"{place}: level {level + 1} is free on {difficulty}";
                // A portal stage is checked with one wave that holds just the portal's character,
                // while other stages use their enemies on this difficulty.
                var waves = stage.IsPortalStage ? [new BattleStageWave([stage.PortalCharacterId])] : stage.EnemyDefinition(difficulty).Waves;
                foreach (var mistake in content.CheckBoard($"{place}, level {level + 1}", stage.PerDifficultyBattleMap[difficulty], waves))
                    yield return mistake;
            }
    }

    /// <summary>
    /// Pairs each level with the next one. Enemy levels 10, 30, 250 give the pairs (10, 30) and
    /// (30, 250); the second fails because 250 is above 30 + 200, and its index 1 is reported as
    /// step 3. Equal levels pass.
    /// </summary>
    static IEnumerable<string> Steps(RovuvodeDefinition dungeon) =>
        from difficulty in dungeon.Type.ToCategory().Difficulties
        let levels = dungeon.Stages.Select(stage => stage.EnemyDefinition(difficulty).Level).ToList()
        from step in levels.Zip(levels.Skip(1)).Index()
        where step.Item.Second < step.Item.First || step.Item.Second > step.Item.First + HighestStep
        select $"dungeons/tuning.json: {dungeon.AnalyticsName} on {difficulty}: after enemies of level {step.Item.First}, "
            + $"step {step.Index + 2} has some of level {step.Item.Second}";

    /// Checks the waves of enemies in portal dungeons, which all of these dungeons share.
    IEnumerable<string> PortalMistakes()
    {
        var portals = Index.Dungeons.Where(dungeon => dungeon.Type.ToCategory() == RovuvodeCategory.Phantom).SelectMany(dungeon => dungeon.Stages).ToList();
        // Max throws on an empty list, so this must come first.
        if (portals.Count == 0) yield break;
        var longest = portals.Max(stage => stage.EnemyDefinition(SagaDifficulty.Normal).Waves.Count);
        // A level may have more waves than the longest portal battle, but not fewer. Turns 1, 4, 7
        // pass, while 1, 4, 4 fail.
        foreach (var (level, waves) in Index.Portals.Stages.Select(stage => stage.WavesConfig).Index())
            if (waves.Count < longest || waves.Zip(waves.Skip(1)).Any(pair => pair.First.TurnIndex >= pair.Second.TurnIndex))
                yield return $"dungeons: the waves of portal level {level + 1} must be {longest}, each later than the one before";
        // LevelIndex counts from 0, so with 20 rows of waves the last index that fits is 19.
        if (portals.Any(stage => stage.LevelIndex >= Index.Portals.Stages.Count)) yield return "dungeons: there are more portal levels than waves for them";
    }
}
