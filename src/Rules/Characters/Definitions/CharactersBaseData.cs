/*
 * Turns the raw character definitions into the lists and the lookup that the game reads. The
 * constructor does the work in a fixed order: it drops invalid definitions, adds copies for the
 * other hero classes, filters by minimum version, and indexes the rest by id. Nothing changes
 * afterwards, so later calls only read the results.
 */
using Infrastructure.Versions;

namespace Game.Characters.Definitions;

/// All characters of the game, except for disabled and incomplete definitions. Enemies of some factions exist once for each hero class.
public sealed class CharactersBaseData
{
    /// <summary>
    /// Returned instead of null for ids that aren't found. Its lists are empty rather than null, so
    /// callers can loop over them.
    /// </summary>
    static readonly CharacterBaseData unknown = new()
    {
        id = CharacterBaseData.UNSUPPORTED_CHARACTER_ID,
        displayName = "Unknown Hero",
        CharClass = "UnknownHero",
        characterAbilities = [],
        characterTraits = [],
    };

    readonly Dictionary<int, CharacterBaseData> byId = [];

    public CharactersBaseData(IEnumerable<CharacterBaseData> definitions)
    {
        CharacterBaseData[] valid = [.. definitions.Where(IsValid)];
        // The originals come before their copies, and only valid definitions are copied.
        InitializedCharactersBaseDatasIgnoreMinVersion = [.. valid, .. valid.Where(ExistsInEveryClass).SelectMany(InOtherClasses)];
        InitializedCharactersBaseDatas = InitializedCharactersBaseDatasIgnoreMinVersion.FilterOutByMinimumVersion();
        // If two definitions share an id, the first one stays and the later one is ignored.
        // Characters that need a newer version aren't indexed, so looking them up gives the
        // placeholder.
        foreach (var definition in InitializedCharactersBaseDatas) byId.TryAdd(definition.id, definition);
    }

    public IReadOnlyList<CharacterBaseData> InitializedCharactersBaseDatas { get; }

    /// All characters, including those who need a newer version of the game.
    public IReadOnlyList<CharacterBaseData> InitializedCharactersBaseDatasIgnoreMinVersion { get; }

    public IReadOnlyDictionary<int, CharacterBaseData> CharacterLookup => byId;

    /// The character with this id. For an unknown id, a placeholder that counts as unsupported.
    public CharacterBaseData GetCharacterBaseById(int id) => byId.GetValueOrDefault(id, unknown);

    /// <summary>
    /// The traits may be empty but not null, while at least one ability is required.
    /// </summary>
    public static bool ValidHeroCharacter(CharacterBaseData definition) =>
        definition is { AutomationSchemaData: not null, characterAbilities.Count: > 0, characterTraits: not null };

    static bool IsValid(CharacterBaseData definition) =>
        definition is { IsSupported: true, CharClass: not "", Availability: StaticData.DataAvailability.Available }
        && (definition.type != CharacterTypes.CharacterTypeHero || ValidHeroCharacter(definition));

    /// <summary>
    /// Either the definition asks for the copies itself, or it is an enemy or boss of one of these
    /// four factions.
    /// </summary>
    static bool ExistsInEveryClass(CharacterBaseData definition) => definition.ShouldInflate || definition is
    {
        type: CharacterTypes.CharacterTypeEnemy or CharacterTypes.CharacterTypeBoss,
        faction: CharacterFaction.Dungeons or CharacterFaction.Dragons or CharacterFaction.Phantoms or CharacterFaction.MysteryIsland,
    };

    static IEnumerable<CharacterBaseData> InOtherClasses(CharacterBaseData definition) =>
        from classId in CharacterClassesExtensions.VALUES
        where classId != definition.classId
        select definition with
        {
            // Each character gets a block of ten ids, one for each class number, so class numbers
            // must stay below 10. Id 12 and class 3 give the base plus 123. CharactersValidator
            // keeps ordinary ids below the base, so they can't collide with copies.
            id = CharacterBaseData.DUPLICATE_CHARACTER_BASE_ID + 10 * definition.id + (int)classId,
            classId = classId,
            ShouldExcludeFromBook = true,
            shouldExcludeFromSummon = false,
        };
}
