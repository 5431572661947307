using System.Text.Json.Serialization;
using Game.Characters;
using Game.Wording;
using MemoryPack;

namespace Game.Artifacts;

/// One artifact or accessory, wherever it is: in the bag, on a hero or an enemy, sold, or on its way as a reward.
[MemoryPackable(GenerateType.VersionTolerant)]
public partial class ArtifactInstanceData
{
    [MemoryPackOrder(0)] public int serialId;
    [MemoryPackOrder(1)] public int characterSerialId;
    [MemoryPackOrder(2)] public int artifactSetId;
    [MemoryPackOrder(3)] public ArtifactType artifactType;
    [MemoryPackOrder(4)] public int rank;
    [MemoryPackOrder(5)] public int level;
    [MemoryPackOrder(6)] public CharacterModifier? primaryModifier;

    /// One entry for each roll. First come the distinct sub-stats, then what repeats one of them.
    [MemoryPackOrder(7)] public List<CharacterModifier>? subModifiers;
    [MemoryPackOrder(8)] public int unsuccessfulUpgradeAttempts;
    [MemoryPackOrder(9)] public Dictionary<ArtifactModifier, float>? glyphEnchantBySubstat;
    [MemoryPackOrder(10)] public Dictionary<ArtifactModifier, int>? glyphEnchantAttemptsBySubstat;

    /// Shows a reward or a recommendation before there is an artifact.
    public static ArtifactInstanceData CreateInstanceForDisplay(int artifactSetId, ArtifactType artifactType, int rank) =>
        new() { artifactSetId = artifactSetId, artifactType = artifactType, rank = rank };

    [MemoryPackIgnore] public bool IsEquipped => characterSerialId > 0;

    /// The sub-stats with which it was made, which the player knows as hammers. Every fourth level has brought another one.
    [MemoryPackIgnore] public int ExtraSubModifiers => (subModifiers?.Count ?? 0) - LevelSubModifiers;

    /// How many distinct sub-stats there are.
    [MemoryPackIgnore] public int SubModifierUpgradesStartIndex => Math.Max(LevelSubModifiers, ExtraSubModifiers);

    [MemoryPackIgnore] public CharacterStatType? PrimaryStatType => primaryModifier?.ModifierType.ToStatType();
    [MemoryPackIgnore, JsonIgnore] public IReadOnlyDictionary<ArtifactModifier, float>? GlyphEnchantBySubstat => glyphEnchantBySubstat;

    /// It has come to the player once. Who gives its reward again gives another one, whatever became of it.
    internal bool WasGiven { get; set; }

    int LevelSubModifiers => level / GameConsts.Artifacts.LEVELS_FOR_SUB_MOD_UPGRADE;

    public float GetGlyphEnchantValue(ArtifactModifier substat) => glyphEnchantBySubstat?.GetValueOrDefault(substat) ?? 0;
    public void SetGlyphEnchantValue(ArtifactModifier substat, float value) => (glyphEnchantBySubstat ??= [])[substat] = value;
    public int GetGlyphEnchantAttempts(ArtifactModifier substat) => glyphEnchantAttemptsBySubstat?.GetValueOrDefault(substat) ?? 0;
    public void SetGlyphEnchantAttempts(ArtifactModifier substat, int value) => (glyphEnchantAttemptsBySubstat ??= [])[substat] = value;

    /// Only the bonuses: the attempts still count.
    public void ClearGlyphEnchants() => glyphEnchantBySubstat?.Clear();
}
