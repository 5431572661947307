/*
 * Turns the rows of dungeons.json into complete dungeon definitions. Complete calls Make for each
 * row, Make creates the stages, and Enemies fills their waves for each difficulty, with strength
 * and price coming from DungeonLevelBalance. One DungeonRewardFactory is shared by all dungeons,
 * and its bundles are added to the content at the end. Levels count from 1 here, but from 0 in
 * energy ranges and tunings, hence the subtractions of 1.
 */
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters.Abilities;
using Game.Characters.Definitions;
using Game.Characters.Growth;
using Game.Guides;
using Game.Rewards;
using Game.Stages;
using Game.StaticData;

namespace Game.Dungeons.Making;

/// Generates all levels of the dungeons from the few values in dungeons.json.
public sealed class DungeonMaker : IContentGenerator
{
    public const int LEVELS = 20, LEVELS_OF_SEASONAL_BOSS = 10;
    const string PORTAL = "rift";

    public GameStaticDataContainer Complete(GameStaticDataContainer content)
    {
        var loot = new DungeonRewardFactory();
        var tunings = content.Rows<DungeonTuning>();
        var written = content.Table<RewardBundlesContainer>();
        // Without a character row of this key, the portal's ID is 0, the same value that dungeons
        // other than phantom portals get.
        var portal = content.Rows<CharacterBaseData>().GetValueOrDefault(PORTAL)?.id ?? 0;
        // Sorted because IRovuvodeDefinitionProvider promises lists ordered by type. ToList makes
        // all dungeons at once: if the query stayed lazy, loot.Bundles would be read below before
        // Make had asked for any rewards. A dungeon without a tuning row uses DungeonTuning.None.
        var dungeons = content.Rows<DungeonConfig>().OrderBy(row => row.Value.Type)
            .Select(row => Make(row.Value, tunings.GetValueOrDefault(row.Key, DungeonTuning.None), loot, portal)).ToList();
        // The handwritten bundles are kept and the generated ones follow them.
        return content.With(new DungeonIndex(dungeons, DungeonRewardFactory.Portals(LEVELS)))
            .With(written with { Bundles = [.. written.Bundles, .. loot.Bundles] });
    }

    public static int LevelsOf(RovuvodeCategory category) => category == RovuvodeCategory.SeasonalBoss ? LEVELS_OF_SEASONAL_BOSS : LEVELS;

    /// The enemies of a dungeon level. Levels in the second half of the dungeon have more of them. `correction` changes their number and level, to balance
    /// the difficulty.
    public static StageEnemyDefinitions Enemies(DungeonConfig config, DungeonLevelBalance level, StageBalanceOffset correction)
    {
        // A correction can push the level out of range, so it is clamped before rank and ascension
        // are derived from it. Level 1 of 20 on normal difficulty has enemy level 15; a correction
        // of -20 would make that -5, which becomes 1.
        var strength = Math.Clamp(level.EnemyLevel + correction.Levels, 1, CharacterGrowthTables.HIGHEST_ENEMY_LEVEL);
        // Exactly half does not count: of 20 levels, the extra enemy first appears on level 11.
        // For a seasonal boss, Progress also depends on the difficulty.
        var more = correction.Enemies + (level.Progress > .5f ? 1 : 0);
        // A phantom portal numbers its waves from 2, so that WavesAt is the total including the
        // boss's wave: a total of 4 gives waves of 2, 3 and 2 guards, then the boss with 1 + more
        // guards. Other dungeons have just two waves; with more = 1, these are 4 guards, then the
        // boss with 3.
        return new(strength, CharacterGrowthTables.RankForLevel(strength), StageBalance.AscensionAt(strength), level.Category == RovuvodeCategory.Phantom
            ? [.. Enumerable.Range(2, DungeonRewardFactory.WavesAt(level.Number, level.Of) - 1)
                .Select(wave => new BattleStageWave(Guards(config, 2 + wave % 2))), CreateLastWave(config, guardCount: 1 + more)]
            : [new(Guards(config, 3 + more)), CreateLastWave(config, guardCount: 2 + more)]);
    }

    /// The last wave of a dungeon's level: two guards, the boss, then the remaining guards.
    static BattleStageWave CreateLastWave(DungeonConfig config, int guardCount)
        => new([.. Guards(config, guardCount).Take(2), config.Master.id, .. Guards(config, guardCount).Skip(2)]);

    /// <summary>
    /// Starts again at the front when the list is used up: two configured guards and a count of 5
    /// give the first one three times and the second one twice. The list must not be empty and the
    /// count not negative, otherwise this throws.
    /// </summary>
    static int[] Guards(DungeonConfig config, int count) => [.. Enumerable.Range(0, count).Select(index => config.Guards[index % config.Guards.Count].id)];

    /// <summary>
    /// If the row lists Answers, its boss needs a trait or ability with a manual description, or
    /// making the guide throws.
    /// </summary>
    static RovuvodeDefinition Make(DungeonConfig config, DungeonTuning tuning, DungeonRewardFactory loot, int portal)
    {
        var category = config.Type.ToCategory();
        var levels = LevelsOf(category);
        // Energy ranges group neighbouring levels of equal price, which works because the price
        // never falls as levels rise. On normal difficulty, a dungeon paid with energy costs 6 on
        // level 1, 7 on levels 2 and 3, and 8 on levels 4 and 5, which gives the index ranges 0 to
        // 0, 1 to 2 and 3 to 4.
        return new()
        {
            Type = config.Type,
            AnalyticsName = config.AnalyticsName,
            BattleScenery = config.BattleScenery,
            MasterId = config.Master.id,
            RewardIcons = DungeonRewardFactory.GetDisplayedRewards(config),
            RepeatingTimeframes = [.. config.Days.Select(day => new RepeatingTimeframe((int)day, hour: 0, minute: 0, lengthInMinutes: 24 * 60))],
            EnergyRangesPerDifficulty = category.Difficulties.Each(difficulty => (IReadOnlyList<EnergyRange>)
                [.. Enumerable.Range(1, levels).GroupBy(level => new DungeonLevelBalance(category, level, levels, difficulty).Price)
                    .Select(group => new EnergyRange(new(group.Min() - 1, group.Max() - 1), group.Key))]),
            PerDifficultyGuide = category.Difficulties.Each(_ => GuideOf(config)),
            Stages = [.. Enumerable.Range(1, levels).Select(Level)],
        };

        // The stage ID is built from AnalyticsName, and DungeonIndex.FindStage returns the first
        // match, so that name must be unique among dungeons, and changing it changes the IDs of
        // its stages.
        RovuvodeStageData Level(int number) => new()
        {
            StageID = $"DungeonStage-{config.AnalyticsName}-{number}",
            AnalyticsTitle = $"{config.AnalyticsName} {number}",
            RovuvodeType = config.Type,
            BattleScenery = config.BattleScenery,
            SceneryName = config.Scenery,
            areDragonsSupported = true,
            BackgroundMusicClipReferences = category switch
            {
                RovuvodeCategory.Phantom => ["Phantoms"],
                RovuvodeCategory.SeasonalBoss => BaseStageData.BossMusic,
                _ => ["Depths"],
            },
            PortalCharacterId = category == RovuvodeCategory.Phantom ? portal : 0,
            BlitzTargetTurns = tuning.BlitzTurnsAt(number - 1),
            partyRules = config.Rules,
            perDifficultyEnemiesData = category.Difficulties.Each(
                difficulty => Enemies(config, new(category, number, levels, difficulty), tuning.OffsetAt(difficulty, number - 1))),
            PerDifficultyBattleMap = category.Difficulties.Each(_ => config.Map),
            PerDifficultyRewardsConfiguration = category.Difficulties.Each(difficulty => loot.Of(config, new(category, number, levels, difficulty))),
        };
    }

    /// The guide that explains the boss's special ability and recommends heroes against it. Null if none are defined.
    static StageGuideDataObject? GuideOf(DungeonConfig config) => config.Answers.Count == 0 ? null
        : StageGuideDataObject.To(config.Master, $"Rovuvode.{config.Type}.Name", SpecialAbilityOf(config.Master), config.Answers);

    /// The boss's special ability: the skill that has a written description.
    static CharacterAttributesBaseData SpecialAbilityOf(CharacterBaseData master) =>
        new IEnumerable<CharacterAttributesBaseData>?[] { master.characterTraits, master.characterAbilities }.SelectMany(skills => skills ?? [])
            .First(skill => skill.manualDescription is not null);
}
