/*
 * Collects what is needed to repeat a battle and turns it into JSON and back. Of takes the data
 * from an engine, ToString writes it, and Read and TryLoadBattleSaveFile bring it back. The JSON
 * keys are the property names, so if one is renamed, older saves lose that value and get its
 * default.
 */
using System.Text.Json;
using Game.Artifacts;
using Game.Battles.Flow;
using Game.Campaign;
using Game.Characters;
using Game.Stages;
using Game.StaticData;
using Infrastructure.Chance;
using Infrastructure.Logging;

namespace Game.Battles.Saves;

/// A battle as text, for customer support. Starting it again with its seed and decisions, as BattleRestorer does, leads to the same state.
public sealed record BattleSave
{
    /// <summary>
    /// Used for writing and reading, so both sides agree. Properties without a setter are left out;
    /// init counts as a setter, so the ones below are written.
    /// </summary>
    static readonly JsonSerializerOptions options =
        new() { IncludeFields = true, IgnoreReadOnlyProperties = true, Converters = { new CharacterModifierJsonConverter() } };

    public string? stageId { get; init; }
    public string? Title { get; init; }
    public SagaDifficulty difficulty { get; init; }

    /// The name of the battle's map. Null if the map isn't part of the content; the battle can't be restored then.
    public string? MapName { get; init; }

    /// The random seed. Null if the battle shares its generator with others and can't be repeated.
    public int? Seed { get; init; }

    public bool DoEnemiesActFirst { get; init; }
    public BattleSaveLocalPlayerData localPlayerData { get; init; } = new([], []);
    public BattleSavePlayerData localPlayer { get; init; } = new(null, []);
    public BattleSavePlayerData enemyPlayer { get; init; } = new(null, []);

    /// <summary>
    /// The empty defaults apply if a saved text lacks the key, so readers get an empty list instead
    /// of null.
    /// </summary>
    public IReadOnlyList<CharacterData> Heroes { get; init; } = [];
    public IReadOnlyList<IReadOnlyList<CharacterData>> EnemiesPerWave { get; init; } = [];
    public IReadOnlyList<IReadOnlyList<CharacterData>> FriendlyExtrasPerWave { get; init; } = [];
    public IReadOnlyList<IReadOnlyList<CharacterData>> EnemyExtrasPerWave { get; init; } = [];
    public IReadOnlyList<PortalSpawnInfo> PortalSpawns { get; init; } = [];
    public IReadOnlyList<BattleDecision> Decisions { get; init; } = [];
    public IReadOnlyList<string> Log { get; init; } = [];

    public static BattleSave Of(BattleEngineUtils battle)
    {
        var info = battle.BattleInfo;
        // Extras of both sides end up in enemyArtifacts, which makes no difference to
        // BattleRestorer, since it merges both sets. Missing lists and missing waves count as
        // empty.
        var extras = (info.friendlyExtrasPerWave ?? []).Concat(info.enemyExtrasPerWave ?? []).SelectMany(wave => wave ?? []);
        // The map's name is found by searching for the entry with the battle's map data; without a
        // match, the default pair has a null key. A generator other than DefaultGameRandom gives a
        // null seed.
        return new()
        {
            stageId = info.StageData?.StageID,
            Title = info.Title,
            difficulty = info.difficulty,
            MapName = DataLoader.gamesStaticData.BattleMaps.FirstOrDefault(map => map.Value == battle.BattleMapManager.BattleMapData).Key,
            Seed = (battle.Random as DefaultGameRandom)?.Seed,
            DoEnemiesActFirst = info.DoEnemiesActFirst,
            localPlayerData = new(WornBy(info.localPlayerStartingArmy), WornBy(info.enemyPlayerStartingArmy.Concat(extras))),
            localPlayer = BattleSavePlayerData.Of(info.localPlayer, info.FriendlyDragon),
            enemyPlayer = BattleSavePlayerData.Of(info.enemyPlayer, info.EnemyDragon),
            Heroes = DataOf(info.localPlayerStartingArmy),
            EnemiesPerWave = [.. info.enemyCharactersPerWave.Select(DataOf)],
            FriendlyExtrasPerWave = [.. info.friendlyExtrasPerWave?.Select(DataOf) ?? []],
            EnemyExtrasPerWave = [.. info.enemyExtrasPerWave?.Select(DataOf) ?? []],
            PortalSpawns = info.PortalSpawns,
            Decisions = [.. battle.Decisions],
            Log = battle.Log.GetLog().Split('\n'),
        };

        // Artifacts come from the character's player or else from the battle, and OfType drops ids
        // found in neither. DistinctBy is needed because ToDictionary throws on a repeated key,
        // for example if two characters lead to serialId 7.
        Dictionary<int, ArtifactInstanceData> WornBy(IEnumerable<ICharacter> characters) => characters
            .SelectMany(character => character.EquippedArtifacts
                .Select(id => character.Player?.data.artifacts.GetValueOrDefault(id) ?? battle.Artifacts?.GetArtifact(id)))
            .OfType<ArtifactInstanceData>().DistinctBy(artifact => artifact.serialId).ToDictionary(artifact => artifact.serialId);
    }

    /// <summary>
    /// Throws a JsonException if the text isn't valid JSON; TryLoadBattleSaveFile turns that into
    /// null.
    /// </summary>
    public static BattleSave Read(string json) => JsonSerializer.Deserialize<BattleSave>(json, options)!;

    /// Reads a saved battle from a file. Null if the file doesn't exist or isn't valid.
    public static BattleSave? TryLoadBattleSaveFile(string path)
    {
        // A missing file gives null without a log entry. Map and seed aren't checked here but in
        // BattleRestorer.
        try { return File.Exists(path) ? Read(File.ReadAllText(path)) : null; }
        catch (Exception e)
        {
            VududuzLogger.LogError($"Failed to load save: {e.Message}\n\n{e.StackTrace}");
            return null;
        }
    }

    public override string ToString() => JsonSerializer.Serialize(this, options);

    /// <summary>
    /// A null wave becomes an empty array, so the other waves keep their indexes.
    /// </summary>
    static CharacterData[] DataOf(IEnumerable<ICharacter>? characters) => [.. characters?.Select(character => character.Data) ?? []];
}
