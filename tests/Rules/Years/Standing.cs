using Game.Artifacts;
using Game.Campaign;
using Game.Campaign.Locating;
using Game.Characters;
using Game.Dungeons;
using Game.Empire;
using Game.Empire.Production;
using Game.Fusion;
using Game.Missions;

namespace Tests.Years;

/// A player's progress on the evening of a day, as in the first table of docs/economy.md.
sealed record Standing(int Day, int Level, string Campaign, int StagesWon, double BestFiveLevel, double Rank, double Ascension, double GearRank, double GearLevel, int Castle, int Power, int PeoplesLevels, int Heroes, int Dragons,
    int DungeonLevels, long Gold, long Diamonds, string Party, IReadOnlySet<string> Opened, IReadOnlyDictionary<string, (long Come, long Left)> Goods)
{
    /// True if there is progress in the campaign, a dungeon, the castle, the best five heroes, or those allowed on the next stage. The best five can have less
    /// power although they have progressed, since they lend artifacts to others.
    public bool IsFurtherThan(Standing earlier) => StagesWon > earlier.StagesWon || DungeonLevels > earlier.DungeonLevels || Castle > earlier.Castle || Power > earlier.Power || BestFiveLevel > earlier.BestFiveLevel
        || PeoplesLevels > earlier.PeoplesLevels;

    const int HOURS_OF_A_NIGHT = 12;

    /// The ratio of the gold mined in a night to the reward of the daily quest for the campaign.
    public double Night { get; private init; }

    public static Standing Of(Lord lord)
    {
        var (player, best, pieces) = (lord.Player, lord.Strongest.Take(5).ToList(), lord.Get<IPlayerArtifactsManager>());
        var next = lord.Get<IStageLocator>().GetFirstUnlockedAndUncompletedStageId(true);
        var gear = best.SelectMany(hero => hero.EquippedArtifacts).Select(id => pieces.GetArtifact(id)).OfType<ArtifactInstanceData>().ToList();
        return new(lord.Day, player.Level, next is { } stage ? $"{(stage.difficulty == SagaDifficulty.Normal ? "" : $"{stage.difficulty} ")}{stage.episodeNumber}-{stage.stageNumber}" : "", StagesWonBy(lord),
            best.Average(hero => hero.Level), best.Average(hero => hero.Rank), best.Average(hero => hero.AscensionLevel),
            gear.Select(piece => (double)piece.rank).DefaultIfEmpty().Average(), gear.Select(piece => (double)piece.level).DefaultIfEmpty().Average(),
            lord.Data.EmpireData.GetCastleLevel(), best.Sum(hero => hero.Power), lord.People.Take(5).Sum(hero => hero.Level), player.data.knownHeroes.Count(known => known.isOwned), player.AllDragons.Count, DungeonLevelsOf(lord), player.gold, player.diamonds,
            string.Join(", ", best.Select(hero => $"{hero.Role} {hero.Rarity} {hero.Level}")), OpenedBy(lord, next), lord.Stock)
        { Night = NightOf(lord) };
    }

    static double NightOf(Lord lord)
    {
        var mines = lord.Get<IEmpireManager>().Structures.OfType<IProducingStructureManager>().Where(mine => mine is { StructureType: EmpireStructureType.GoldMine, ActiveLevelDefinition: not null });
        var quest = lord.Get<IPlayerSideQuestManager>().GetActiveSideQuests(SideQuestType.DailyTemplate, []).Find(quest => quest.questID == MissionType.WinCampaignStage);
        return mines.Sum(mine => mine.ActiveLevelDefinition!.QuantityPerTimeUnit * HOURS_OF_A_NIGHT * 3600.0 / mine.ProductionTimeInSeconds) / quest?.rewards.Sum(reward => reward.amount) ?? 0;
    }

    /// Features, lands, and fusions that are possible.
    static HashSet<string> OpenedBy(Lord lord, StageLocatorResult? next)
    {
        var fusions = new List<FusionEventInstance>();
        lord.Get<IFusionManager>().PopulateTavernFusionEventsByOrder(fusions);
        return
        [
            .. Enum.GetValues<UnlockItemType>().Where(lord.IsOpen).Select(feature => $"{feature}"),
            .. Enumerable.Range(1, next?.episodeNumber ?? 0).Select(episode => $"{next!.Value.difficulty} {episode}"),
            .. fusions.Select(fusion => $"fusion {fusion.eventId}"),
        ];
    }

    static int StagesWonBy(Lord lord) => SagaDifficultyExtensions.SortedDifficulties.Sum(difficulty => lord.Data.GetSagaProgressData(difficulty).stageProgresses.Count(stage => stage.DidComplete));

    static int DungeonLevelsOf(Lord lord) => lord.Get<IRovuvodeDefinitionProvider>().GetAll()
        .Sum(dungeon => dungeon.Type.ToCategory().Difficulties.Sum(difficulty => lord.Get<IRovuvodeProgressManager>().GetRovuvodeLevel(dungeon.Type, difficulty)));
}
