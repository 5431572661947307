using System.Reflection;
using Game.Artifacts;
using Game.Battles.Map;
using Game.Campaign.Episodes;
using Game.Characters.Definitions;
using Game.Characters.Statuses;
using Game.Guides;
using Infrastructure.Content;
using Infrastructure.Wiring;

namespace Game.StaticData;

/// Loads all content tables, whose classes are marked with [Table] or [Rows], connects them, and runs the validators.
public static class GameContentLoader
{
    /// The classes among which content tables and validators are searched: those of all available assemblies. Tests lack some assemblies, such as that of the
    /// screens.
    static readonly Type[] types =
    [
        .. from floor in new[] { "Rules", "Ui", "Views", "Backend" }
           where File.Exists(Path.Combine(AppContext.BaseDirectory, $"{floor}.dll"))
           from type in Assembly.Load(floor).GetTypes()
           where type.IsClass && !type.IsNested
           select type,
    ];

    static readonly Type[] tableTypes =
        [.. types.AsParallel().Where(type => type.IsDefined(typeof(TableAttribute), inherit: false)).OrderBy(type => type.FullName, StringComparer.Ordinal)];
    static readonly IContentGenerator[] generators =
        [.. types.Where(typeof(IContentGenerator).IsAssignableFrom).Select(type => (IContentGenerator)Activator.CreateInstance(type)!)];
    static readonly Type[] readAtTheStart = [.. tableTypes.Where(type => !TableSet.MarkOf(type)!.IsReadAlone)];

    /// Loads the content of the game. Throws if it contains any mistake.
    public static GameStaticDataContainer Load() => Load(isChecked: false);

    /// Loads the content and starts its validation in the background, since that takes longer than loading. The validation is skipped if stampFile shows that
    /// the same content was already validated successfully.
    public static (GameStaticDataContainer Content, Task Checks) Load(string stampFile)
    {
        var stamp = new ContentValidationStamp(stampFile, ContentFileReader.Root, types.Select(type => type.Module).Distinct());
        var checks = stamp.IsUpToDate ? Task.CompletedTask : Task.Run(() =>
        {
            Load();
            stamp.Set();
        });
        return (Load(isChecked: true), checks);
    }

    /// Reads all tables, including those that the game only loads when they are needed.
    public static GameStaticDataContainer Read(string folder, out IReadOnlyList<string> mistakes) => Read(folder, tableTypes, isChecked: false, out mistakes);

    static GameStaticDataContainer Load(bool isChecked)
    {
        var content = Read(ContentFileReader.Root, readAtTheStart, isChecked, out var mistakes);
        return mistakes.Count == 0 ? content : throw new InvalidDataException(string.Join('\n', mistakes));
    }

    /// Registers the loaded content and each of its tables in the container.
    public static void Bind(Container services) => Bind(services, readAtTheStart);

    static GameStaticDataContainer Read(string folder, Type[] tables, bool isChecked, out IReadOnlyList<string> mistakes)
    {
        var checks = isChecked ? null : new ContentValidatorRunner(types, skipped: [.. tableTypes.Except(tables)]);
        var reader = new ContentReader(folder) { SkippedMembers = new HashSet<string> { "look" }, OnValue = checks == null ? null : checks.Note };
        var content = new GameStaticDataContainer { Tables = TableSet.Read(reader, tables) };

        List<string> found = [.. reader.Mistakes];
        mistakes = found;
        try { content = Build(content, folder, found); }
        catch (Exception) when (found.Count > 0) { return content; }  // the cause is a missing part of the content, which is already reported

        if (checks != null) Run(checks, content, reader, tables, found);
        return content;
    }

    /// Creates the parts of the content that are calculated from the tables. Adds the mistakes in them to `found`.
    static GameStaticDataContainer Build(GameStaticDataContainer content, string folder, List<string> found)
    {
        var characters = content.Rows<CharacterBaseData>();
        var maps = ReadMaps(Path.Combine(folder, "maps"), content.Rows<BattleTileObjectConfig>(), found);
        content = content with
        {
            CharactersBaseData = CalculateStats(content, characters.Values),
            CharacterStatusesBaseData = new([.. content.Rows<CharacterStatusBaseData>().Values]),
            ArtifactSets = [.. content.Rows<ArtifactSetData>().Values, .. AccessorySetFactory.All(content.Table<ArtifactSetsIndex>())],
            BattleMaps = maps,
            Campaign = new CampaignBuilder(characters, maps, content.Rows<StageTuning>(), content.Rows<BossGuide>(), found)
                .Build([.. content.Rows<EpisodeConfig>().Values]),
        };

        return generators.Aggregate(content, (made, generator) => generator.Complete(made));
    }

    static void Run(ContentValidatorRunner checks, GameStaticDataContainer content, ContentReader reader, Type[] tables, List<string> mistakes)
    {
        using var scope = DataLoader.Replace(content);
        using var services = new Container("Content");
        services.BindInstance(reader);
        Bind(services, tables);
        checks.Run(services, mistakes);
    }

    static void Bind(Container services, Type[] tables)
    {
        services.BindMethod(_ => DataLoader.gamesStaticData);
        services.BindMethod(_ => DataLoader.gamesStaticData.Campaign);
        TableSet.Bind(services, tables, () => DataLoader.gamesStaticData.Tables);
    }

    /// Calculates the stats of all characters. The stats of a summoner also depend on the characters that it summons.
    static CharactersBaseData CalculateStats(GameStaticDataContainer content, IEnumerable<CharacterBaseData> characters)
    {
        using var scope = DataLoader.Replace(content with { CharactersBaseData = new(characters) });
        return new(characters.Select(CharacterStatGenerator.Spend));
    }

    static Dictionary<string, BattleMapData> ReadMaps(string folder, IReadOnlyDictionary<string, BattleTileObjectConfig> tileObjects, List<string> mistakes)
    {
        var files = Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal).ToArray();
        var read = new (BattleMapData Map, List<string> Mistakes)[files.Length];
        Parallel.For(0, files.Length, i =>
        {
            List<string> found = [];
            read[i] = (new BattleMapTextParser(Path.GetFileNameWithoutExtension(files[i]), tileObjects, found).Read(File.ReadAllText(files[i])), found);
        });
        foreach (var (_, found) in read) mistakes.AddRange(found);
        return files.Zip(read).ToDictionary(both => Path.GetFileNameWithoutExtension(both.First), both => both.Second.Map);
    }
}
