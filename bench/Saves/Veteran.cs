/*
 * Builds a large save in memory for the other save benchmarks. All random values come from one
 * generator with a fixed seed, used first by the heroes and then by the artifacts, so a rerun
 * draws the same values. Adding, removing or moving a draw changes all values after it, and with
 * them the sizes that the benchmarks report.
 */
using Game.Artifacts;
using Game.Campaign;
using Game.Characters;
using Game.Inbox;
using Game.Missions;
using Game.Saves;
using Infrastructure.Clocks;

/// Creates the save of a player after years.
static class Veteran
{
    /// <summary>
    /// SaveSoak also picks its heroes by index below Heroes, so the list must hold at least that
    /// many.
    /// </summary>
    public const int Heroes = 630, Artifacts = 2400;

    public static PlayerSaveData Create()
    {
        var random = new Random(1);
        var player = new PlayerData([.. Enumerable.Range(1, Heroes).Select(Hero)], new LocalTimeProvider()) { name = "Veteran" };
        // The key in the dictionary equals the artifact's serial id.
        foreach (var id in Enumerable.Range(1, Artifacts)) player.artifacts[id] = Artifact(id);
        // Each difficulty gets 240 stages. The episode comes from integer division: stage 19 gives
        // Episode0-19, stage 20 gives Episode1-20 and stage 240 gives Episode12-240.
        foreach (var difficulty in Enum.GetValues<SagaDifficulty>())
            player.GetSagaProgressData(difficulty).stageProgresses = [.. Enumerable.Range(1, 240).Select(stage => new StageProgress($"Episode{stage / 20}-{stage}"))];
        player.actionCounters = [.. Enum.GetValues<SideQuestType>().Select(Counters)];
        player.msgCache = [.. Enumerable.Range(1, 100).Select(message => new ArenaMessage($"message.{message}") { displayText = "A gift from the kingdom", infoPath = new('x', 200) })];
        foreach (var hero in Enumerable.Range(1, 330)) player.knownHeroes.Add(new() { id = hero, level = 60, isOwned = true });
        return new() { playerData = player };

        // The first number runs from 1 to 330 and then repeats, so 630 heroes include 300
        // duplicates: ids 1 and 331 both give 2. Artifacts are handed out in threes, 3 to 5 for
        // hero 1 and 1890 to 1892 for hero 630, so no two heroes share one and all lie within the
        // 2400.
        CharacterData Hero(int id) => new(id % 330 + 1, random.Next(1, 61), random.Next(1, 7), random.Next(7))
        {
            serialId = id,
            equippedArtifacts = [.. Enumerable.Range(id * 3, 3)],
            abilityUpgrades = new() { [$"{id}.strike"] = 3, [$"{id}.shield"] = 2, [$"{id}.storm"] = 4 },
            selectedTalentPerTier = ["might", "guard", "haste"],
            tags = [HeroTagType.Favorite],
        };

        // An artifact draws nine modifiers, one primary and eight others, which makes artifacts a
        // large share of the random draws.
        ArtifactInstanceData Artifact(int id) => new()
        {
            serialId = id,
            artifactSetId = random.Next(30),
            artifactType = (ArtifactType)random.Next(9),
            rank = random.Next(1, 7),
            level = 16,
            primaryModifier = Modifier(),
            subModifiers = [.. Enumerable.Range(0, 8).Select(_ => Modifier())],
        };

        CharacterModifier Modifier() => new((ModifierType)random.Next(9), CharacterModifier.ModifyOperationType.Multiply, random.NextSingle());

        // Take limits the counters to 40 for a type, however many missions the enum has.
        static PlayerActionCountersData Counters(SideQuestType type) => new()
        {
            type = type,
            counters = new() { actionCounters = [.. Enum.GetValues<MissionType>().Take(40).Select(mission => new PlayerActionCounterData { questId = mission, count = 100 })] },
        };
    }
}
