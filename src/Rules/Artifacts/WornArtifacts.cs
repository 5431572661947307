using Game.Characters;
using Game.Players;
using static Game.Characters.CharacterModifier;

namespace Game.Artifacts;

/// What a character gains by the attributes of the artifacts that it wears.
public sealed class WornArtifacts(IPlayerArtifactsManager artifacts, ILocalPlayerProvider players) : IStatSource
{
    public StatFilter Filter => StatFilter.Artifacts;

    public float? GetModifierValue(ICharacter character, ModifierType type, StatFilter filter, ref float multiplier, ref int additive)
    {
        for (var i = 0; i < character.EquippedArtifacts.Count; i++)
        {
            if (Find(character, character.EquippedArtifacts[i]) is not { } artifact) continue;
            if (artifact.primaryModifier is { } first && CharacterModifier.GetModifierValue(type, first, MultiplyType.Sum, ref multiplier, ref additive) is { } set) return set;
            if (CharacterModifier.GetModifierValue(type, artifact.subModifiers, MultiplyType.Sum, ref multiplier, ref additive) is { } setByOther) return setByOther;
        }

        return null;
    }

    /// Heroes wake before their player is ready, and copies in a battle have no inventory of their own.
    ArtifactInstanceData? Find(ICharacter character, int serialId) =>
        character.Player?.data.artifacts.GetValueOrDefault(serialId) ?? (players.LocalPlayer == null ? null : artifacts.GetArtifact(serialId));
}
