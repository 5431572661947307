/*
 * Holds the persistent state of one character as plain fields that MemoryPack writes, with
 * computed properties over them that MemoryPackIgnore keeps out of the saved bytes. A new record
 * comes from the constructor with starting values or as a copy of another, and both refuse a base
 * id of 0. The empty constructor serves deserialization and leaves the lists null, so the
 * properties over them create or tolerate a missing list. CopyFrom and Equals name their fields by
 * hand, so a new field has to be considered in both.
 */
using System.Text.Json;
using Game.Characters.Growth;
using MemoryPack;

namespace Game.Characters;

/// The saved data of a hero or a dragon.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class CharacterData : IEquatable<CharacterData>
{
    /// <summary>
    /// The order numbers identify the fields in saved data, so renumbering one would break existing
    /// saves. A new field needs a number that no other field has.
    /// </summary>
    [MemoryPackOrder(0)] public int baseId;
    [MemoryPackOrder(1)] public int serialId;
    [MemoryPackOrder(2)] public int skinId;
    [MemoryPackOrder(3)] public int experienceTowardsNextLevel;
    [MemoryPackOrder(4)] public string? name;
    [MemoryPackOrder(5)] public int level;
    [MemoryPackOrder(8)] public int positionIndex;
    [MemoryPackOrder(9)] public int reservesIndex;
    [MemoryPackOrder(11)] public CharacterWorldStatus worldStatus;
    [MemoryPackOrder(12)] public long statusStartTime;
    [MemoryPackOrder(13)] public int statusCostSeconds;
    [MemoryPackOrder(15)] public CharacterIntent intent;
    [MemoryPackOrder(16)] public int rank;
    [MemoryPackOrder(17)] public int ascensionLevel;
    [MemoryPackOrder(18)] public int heroPoints;
    [MemoryPackOrder(23)] public bool isSacrificeLocked;
    [MemoryPackOrder(24)] public List<int>? equippedArtifacts;
    [MemoryPackOrder(25)] public Dictionary<string, int>? abilityUpgrades;
    [MemoryPackOrder(26)] public List<HeroTagType>? tags;
    [MemoryPackOrder(27)] public List<string>? selectedTalentPerTier;
    [MemoryPackOrder(28)] public string? assignedStructureId;

    [MemoryPackConstructor]
    public CharacterData() { }

    public CharacterData(int baseId, int startingLevel, int startingRank, int startingAscensionLevel)
    {
        ValidateBaseId(baseId, "ctor1");
        this.baseId = baseId;
        level = startingLevel;
        rank = startingRank;
        ascensionLevel = startingAscensionLevel;
        name = "";
        equippedArtifacts = [];
        abilityUpgrades = [];
        selectedTalentPerTier = [];
    }

    public CharacterData(CharacterData copy)
    {
        ValidateBaseId(copy.baseId, "ctor2");
        CopyFrom(copy);
    }

    public static void ValidateBaseId(int baseId, string source)
    {
        // Only 0, the value of an unset id, is refused. The source text ends up in the message and
        // tells which constructor was called.
        if (baseId == 0)
            throw new ArgumentException($"CharacterData {source} - baseId cannot be 0, look at stack trace and logs for hints.", nameof(baseId));
    }

    /// Copies everything except for the character's place in the list of reserves, the times of his current task, and the points that he has gained by
    /// training.
    public void CopyFrom(CharacterData copy)
    {
        baseId = copy.baseId;
        serialId = copy.serialId;
        skinId = copy.skinId;
        experienceTowardsNextLevel = copy.experienceTowardsNextLevel;
        name = copy.name;
        level = copy.level;
        positionIndex = copy.positionIndex;
        worldStatus = copy.worldStatus;
        intent = copy.intent;
        rank = copy.rank;
        ascensionLevel = copy.ascensionLevel;
        isSacrificeLocked = copy.isSacrificeLocked;
        assignedStructureId = copy.assignedStructureId;
        // The collections are copied, so that later changes to one record don't reach the other. A
        // null collection stays null.
        equippedArtifacts = copy.equippedArtifacts?.ToList();
        abilityUpgrades = copy.abilityUpgrades == null ? null : new(copy.abilityUpgrades);
        tags = copy.tags?.ToList();
        selectedTalentPerTier = copy.selectedTalentPerTier?.ToList();
    }

    [MemoryPackIgnore] public int Level => level;
    [MemoryPackIgnore] public int Rank => rank;
    [MemoryPackIgnore] public int AscensionLevel => ascensionLevel;
    /// <summary>
    /// Adds up the cost of the levels already completed. At level 3 with 50 points, that is the
    /// cost of levels 1 and 2 plus 50. At level 0 or 1 the range is empty and only the current
    /// points count.
    /// </summary>
    [MemoryPackIgnore]
    public int TotalXp => experienceTowardsNextLevel
        + Enumerable.Range(1, Math.Max(0, level - 1)).Sum(below => CharacterProgressionConfig.GetLevelConfig(below, isDragon: false).XpForNextLevel);
    [MemoryPackIgnore] public Dictionary<string, int> AbilityUpgrades => abilityUpgrades ??= [];
    [MemoryPackIgnore] public List<string> SelectedTalentPerTier => selectedTalentPerTier ??= [];

    [MemoryPackIgnore]
    public HeroTagType TagType
    {
        // Reads only the first tag, and gives None for a null or empty list. Setting it replaces
        // the whole list with one tag.
        get => tags is [var tag, ..] ? tag : HeroTagType.None;
        set => tags = [value];
    }

    /// The building that the character works in.
    [MemoryPackIgnore]
    public string? AssignedStructureId
    {
        // The stored id counts only while the character is assigned to a structure. The setter
        // doesn't touch worldStatus, which must be set separately for the id to show.
        get => worldStatus == CharacterWorldStatus.AssignedToStructure ? assignedStructureId : null;
        set => assignedStructureId = value;
    }

    public bool IsExtendedData() => worldStatus != CharacterWorldStatus.Init && level != 0;

    public string GetMinimalDisplayDataJson() => JsonSerializer.Serialize(new MinimalDisplayData(baseId, level, rank, ascensionLevel));

    /// <summary>
    /// The parameter names become the keys of the JSON, so renaming one changes the output.
    /// </summary>
    public readonly record struct MinimalDisplayData(int baseId, int level, int rank, int ascensionLevel);

    /// <summary>
    /// Compares the task times and heroPoints too, which CopyFrom leaves out, so a copy equals its
    /// source only where those match.
    /// </summary>
    public bool Equals(CharacterData? other) =>
        other != null && (baseId, serialId, experienceTowardsNextLevel, name, level, skinId, positionIndex)
            == (other.baseId, other.serialId, other.experienceTowardsNextLevel, other.name, other.level, other.skinId, other.positionIndex)
        && (worldStatus, statusStartTime, statusCostSeconds, intent, rank, ascensionLevel, heroPoints, isSacrificeLocked)
            == (other.worldStatus, other.statusStartTime, other.statusCostSeconds, other.intent,
                other.rank, other.ascensionLevel, other.heroPoints, other.isSacrificeLocked)
        && AreSame(tags, other.tags) && AreSame(selectedTalentPerTier, other.selectedTalentPerTier);

    /// <summary>
    /// Two nulls are the same, but null and an empty list are not. The order of the elements
    /// matters.
    /// </summary>
    static bool AreSame<T>(List<T>? one, List<T>? other) => one == null || other == null ? one == other : one.SequenceEqual(other);
}
