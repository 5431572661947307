/*
 * Builds the IslandMapCatalog from the configured cycles and the text maps they name. Complete
 * creates one converter for each cycle, and its Make turns every marked tile into either a prize
 * or a battle. Stage puts a battle together from the ground under the tile, the enemies and the
 * rewards, whose strength grows with the distance from the start. The result depends only on the
 * content, so the same content gives the same islands.
 */
using Game.Artifacts;
using Game.Battles.Map;
using Game.Campaign;
using Game.Campaign.Episodes;
using Game.Characters.Growth;
using Game.Dungeons.Making;
using Game.Guides;
using Game.Rewards;
using Game.Stages;
using Game.StaticData;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.HexIsland.Making;

/// Generates the tiles, battles and rewards of the Mystery Island from text maps.
public sealed class IslandTextMapConverter : IContentGenerator
{
    /// <summary>
    /// Links the bundle added in Complete with the boss rewards that refer to it by this label.
    /// </summary>
    const string GEAR = "island-gear";
    const int GOLD_SHARE = 5;

    static readonly int[] hammers = [50, 28, 14, 6, 2];

    /// <summary>
    /// Without cycles the content is returned unchanged, with neither a catalog nor the gear bundle
    /// added.
    /// </summary>
    public GameStaticDataContainer Complete(GameStaticDataContainer content)
    {
        var (config, written) = (content.Table<VazovidiCycleConfigObject>(), content.Table<RewardBundlesContainer>());
        if (config.cycles.Count == 0) return content;
        // The only entry in its bundle, so it is certain to be drawn. The set and rank of the
        // artifact come from the mutation data in CreateBossRewards.
        var gear = new RewardBundle { label = GEAR, rewardProbabilities = [new() { weight = 1, playerReward = new(RewardType.Artifact, 1, 1) }] };
        return content.With(new IslandMapCatalog([.. config.cycles.Select(island => new IslandTextMapConverter(content, config, island).Make())]))
            .With(written with { Bundles = [.. written.Bundles, gear] });
    }

    public static IslandTextMap Draw(string island)
    {
        using var text = new StreamReader(ContentFileReader.Open($"island/{island}.txt"));
        return new(text.ReadToEnd());
    }

    /// <summary>
    /// These fields stay null in the instance made by the constructor without parameters. Only
    /// Complete and the static methods may be called on it.
    /// </summary>
    readonly IGameStaticDataContainer content = null!;
    readonly VazovidiCycleConfigObject config = null!;
    readonly CycleData island = null!;
    readonly IslandTextMap textMap = null!;
    readonly DungeonTuning tuning = DungeonTuning.None;

    /// Required for finding all content generators by reflection.
    public IslandTextMapConverter() { }

    public IslandTextMapConverter(IGameStaticDataContainer content, VazovidiCycleConfigObject config, CycleData island)
    {
        (this.content, this.config, this.island, textMap) = (content, config, island, Draw(island.mapRef));
        // Islands without a row of their own keep DungeonTuning.None, which the field's
        // initializer has already set when it is passed here as the default.
        tuning = content.Rows<DungeonTuning>().GetValueOrDefault(island.mapRef, tuning);
    }

    /// <summary>
    /// Numbers the battles in the order of textMap.Tiles, nearest first. Tiles x, T, x, 1 become
    /// battle 1, tower 1, battle 2 and boss 1, with the indices 0 to 3 for the tuning. Adding a
    /// battle near the start therefore changes the numbers and StageIDs of those behind it.
    /// </summary>
    public VazovidiMapData Make()
    {
        var (stages, towers, battles) = (0, 0, 0);
        return new(island.mapRef, textMap.Start, [.. textMap.Tiles.Select(Tile)], textMap.Land);

        VazovidiMapTileData Tile((GridPosition Place, char Thing) tile)
        {
            // A letter that is missing in Prizes gives an empty prize here instead of an
            // exception. IslandValidator reports it.
            if (!IslandTextMap.IsStage(tile.Thing)) return new(tile.Place, null, config.Prizes.GetValueOrDefault($"{tile.Thing}") ?? new());
            var (isBoss, isTower) = (IslandTextMap.IsBoss(tile.Thing), tile.Thing == IslandTextMap.Tower);
            var number = isBoss ? tile.Thing - '0' : isTower ? ++towers : ++battles;
            return new(tile.Place, Stage(tile.Place, stages++, isBoss ? "Boss" : isTower ? "Tower" : "", number),
                new())
            { IsBossStage = isBoss, IsRulesStage = isTower };
        }
    }

    public IslandEnemyStrength StrengthAt(GridPosition place, SagaDifficulty difficulty) => new(textMap.RelativeDistance(place), difficulty);

    /// The enemies on a tile of the Mystery Island. `correction` changes their level and number, to balance the difficulty. A boss is placed behind the first
    /// two enemies of the last wave.
    public StageEnemyDefinitions Enemies(GridPosition place, SagaDifficulty difficulty, StageBalanceOffset correction)
    {
        // The digit on the tile counts from 1, so boss 2 is island.Bosses[1]. Zero means that
        // there is no boss.
        var boss = IslandTextMap.IsBoss(textMap.Things[place]) ? textMap.Things[place] - '0' : 0;
        var level = Math.Clamp(StrengthAt(place, difficulty).Level + correction.Levels, 1, CharacterGrowthTables.HIGHEST_ENEMY_LEVEL);
        // The number of starting positions in each wave of the battle map. If the map isn't found,
        // there are no waves at all.
        int[] capacities = content.BattleMaps.TryGetValue(MapAt(place), out var map) ? [.. map.Waves.Select(wave => wave.enemiesStartingPositions.Count)] : [];
        var waves = capacities.Length;
        return new(level, CharacterGrowthTables.RankForLevel(level), StageBalance.AscensionAt(level), [.. Enumerable.Range(1, waves).Select(Wave)]);

        BattleStageWave Wave(int wave)
        {
            // The last wave is one enemy larger than the others. With a correction of 2 it would
            // have 6, but 5 if the map has only five positions.
            var count = Math.Clamp((wave == waves ? 4 : 3) + correction.Enemies, 1, capacities[wave - 1]);
            // Takes guards in turn, from a point that depends on the tile and the wave. For tile
            // (2, 1) and wave 1 the turns are 5, 6 and 7, which with four guards are those at
            // index 1, 2 and 3.
            int[] guards = [.. Enumerable.Range(place.X + 2 * place.Y + wave, count).Select(turn => island.Guards[turn % island.Guards.Count].id)];
            // The boss replaces the third guard. If there are only one or two, he is added behind
            // them.
            return new(wave < waves || boss == 0 ? guards : [.. guards.Take(2), island.Bosses[boss - 1].Boss.id, .. guards.Skip(3)]);
        }
    }

    /// <summary>
    /// Varies the maps between tiles of the same ground: with two maps, tile (3, 2) gets the one at
    /// index 1. Empty if the ground is unknown or has no maps.
    /// </summary>
    string MapAt(GridPosition place) => GroundAt(place) is { Maps: [_, ..] maps } ? maps[(place.X + place.Y) % maps.Count] : "";
    IslandBattlefieldConfig? GroundAt(GridPosition place) => config.Grounds.GetValueOrDefault($"{textMap.Land[place]}");

    /// <summary>
    /// The kind is part of the StageID, so that battle 1, tower 1 and boss 1 of an island don't
    /// share one. The island must define a rule for each tower and a boss for each digit on its
    /// map, otherwise the list access throws an exception.
    /// </summary>
    VazovidiStageData Stage(GridPosition place, int index, string kind, int number)
    {
        var boss = kind == "Boss" ? number : 0;
        return new()
        {
            StageID = $"VazovidiStage-C{island.analyticsName}-{(kind == "" ? "" : $"{kind}-")}{number}",
            AnalyticsTitle = $"{(kind == "" ? "Stage" : kind)} {number:D2}",
            title = kind switch { "Boss" => "{[bossStage]} ", "Tower" => "{[towerStage]} ", _ => "{[stage]} " } + number,
            battleMapTemplateRef = MapAt(place),
            BattleScenery = BattleScenery.MysteryIsland,
            SceneryName = GroundAt(place)?.Scenery,
            areDragonsSupported = true,
            BackgroundMusicClipReferences = boss == 0 ? ["SaltAndReeds", "PotsAndPikes"] : BaseStageData.BossMusic,
            EnemyDefinitions = Each(difficulty => Enemies(place, difficulty, tuning.OffsetAt(difficulty, index))),
            PerDifficultyRewardsConfiguration = Each(difficulty => boss == 0 ? CreateBattleRewards(StrengthAt(place, difficulty))
                : CreateBossRewards(StrengthAt(place, difficulty), island.Bosses[boss - 1].Set)),
            partyRules = kind == "Tower" ? Each<FullBattleRulesPack?>(_ => new() { IndividualRules = [island.Towers[number - 1]] }) : new(),
            StageGuide = boss == 0 ? null : GuideTo(island.Bosses[boss - 1]),
        };
    }

    /// The rewards of normal battles on the hex island: as much experience as in the campaign, and some gold. Other rewards are on tiles of their own.
    static StageRewardsConfiguration CreateBattleRewards(IslandEnemyStrength strength) => new()
    {
        XpReward = StageBalance.XpAt(strength.HeroLevel),
        GoldReward = StageBalance.GoldAt(strength.HeroLevel) / GOLD_SHARE,
    };

    /// The rewards for the bosses of the hex island: artifacts, and some diamonds for the first victory.
    static StageRewardsConfiguration CreateBossRewards(IslandEnemyStrength strength, ArtifactSetData set) => new()
    {
        RewardBundles = [new(GEAR, 1)],
        FirstTimeOnlyRewards = [new(RewardType.diamond, 5 * (1 + (int)strength.Difficulty))],
        ArtifactRewardMutationData = ArtifactRewardMutationData.Of(
            [new() { Value = set.Id, Weight = 1 }], strength.ArtifactRank, ArtifactTypeExtensions.AllValidArtifactValues, hammers),
    };

    /// The guide for a boss, with the description of the trait that is his special ability.
    static StageGuideDataObject GuideTo(IslandBossConfig boss)
        => StageGuideDataObject.To(boss.Boss, "Faction.MysteryIsland", boss.Boss.characterTraits?[0], boss.Answers);

    /// <summary>
    /// Covers the difficulties of the Mystery Island, the same ones that IslandValidator checks.
    /// </summary>
    static PerDifficultyData<T> Each<T>(Func<SagaDifficulty, T> make) => SagaDifficultyExtensions.VazovidiDifficulties.Each(make);
}
