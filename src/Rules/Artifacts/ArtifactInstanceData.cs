using System.Text.Json.Serialization;
using Game.Characters;
using Game.Wording;
using MemoryPack;

namespace Game.Artifacts;

/// An artifact or accessory: owned, worn by a hero or enemy, sold, or a reward.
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

    /// All rolls of the artifact's additional stats: first the distinct ones, then those that repeat one of them.
    [MemoryPackOrder(7)] public List<CharacterModifier>? subModifiers;
    [MemoryPackOrder(8)] public int unsuccessfulUpgradeAttempts;
    [MemoryPackOrder(9)] public Dictionary<ArtifactModifier, float>? glyphEnchantBySubstat;
    [MemoryPackOrder(10)] public Dictionary<ArtifactModifier, int>? glyphEnchantAttemptsBySubstat;

    /// Creates an artifact to display a reward or a recommendation.
    public static ArtifactInstanceData CreateInstanceForDisplay(int artifactSetId, ArtifactType artifactType, int rank) =>
        new() { artifactSetId = artifactSetId, artifactType = artifactType, rank = rank };

    [MemoryPackIgnore] public bool IsEquipped => characterSerialId > 0;

    /// The number of additional sub-stats that the artifact was created with, shown as hammers. Every fourth level adds another one.
    [MemoryPackIgnore] public int ExtraSubModifiers => (subModifiers?.Count ?? 0) - LevelSubModifiers;

    /// The number of different sub-stats of the artifact. The entries after them repeat one of these, so this is also the index of the first repeated one.
    [MemoryPackIgnore] public int SubModifierUpgradesStartIndex => Math.Max(LevelSubModifiers, ExtraSubModifiers);

    [MemoryPackIgnore] public CharacterStatType? PrimaryStatType => primaryModifier?.ModifierType.ToStatType();
    [MemoryPackIgnore, JsonIgnore] public IReadOnlyDictionary<ArtifactModifier, float>? GlyphEnchantBySubstat => glyphEnchantBySubstat;

    /// True if the player has already received this artifact. If the reward that contains it is given again, a new artifact is created.
    internal bool WasGiven { get; set; }

    int LevelSubModifiers => level / GameConsts.Artifacts.LEVELS_FOR_SUB_MOD_UPGRADE;

    public float GetGlyphEnchantValue(ArtifactModifier substat) => glyphEnchantBySubstat?.GetValueOrDefault(substat) ?? 0;
    public void SetGlyphEnchantValue(ArtifactModifier substat, float value) => (glyphEnchantBySubstat ??= [])[substat] = value;
    public int GetGlyphEnchantAttempts(ArtifactModifier substat) => glyphEnchantAttemptsBySubstat?.GetValueOrDefault(substat) ?? 0;
    public void SetGlyphEnchantAttempts(ArtifactModifier substat, int value) => (glyphEnchantAttemptsBySubstat ??= [])[substat] = value;

    /// Removes the bonuses that glyphs have added to the artifact. The number of attempts to add such bonuses is kept.
    public void ClearGlyphEnchants() => glyphEnchantBySubstat?.Clear();
}
