/*
 * Holds one value per valid artifact modifier. The same list decides the order and which modifiers
 * have a slot.
 */
using Game.StaticData.Tables;

namespace Game.Artifacts;

public sealed class PerArtifactModifierData<T> : PerEnumData<ArtifactModifier, T>
{
    protected override IReadOnlyList<ArtifactModifier> Order => ArtifactModifierExtensions.AllValidValues;

    protected override bool HasSlot(ArtifactModifier modifier) => ArtifactModifierExtensions.AllValidValues.Contains(modifier);
}
