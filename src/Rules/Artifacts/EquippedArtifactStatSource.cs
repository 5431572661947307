using Game.Battles;
using Game.Battles.States;
using Game.Characters;
using Game.Characters.Statuses;
using static Game.Characters.CharacterModifier;

namespace Game.Artifacts;

/// Adds the stats of a character's artifacts and sets. Other effects of a set come from its status in battles.
public sealed class EquippedArtifactStatSource(IPlayerArtifactsManager artifacts, IArtifactDataProvider sets) : IStatSource, IStartingStatusSource
{
    /// A reused list of the sets that a character wears. One per thread, since battles are simulated in parallel.
    [ThreadStatic] static List<(int SetId, int Count)>? completeSets;

    public StatFilter Filter => StatFilter.Artifacts;

    public float? GetModifierValue(ICharacter character, ModifierType type, StatFilter filter, ref float multiplier, ref int additive)
    {
        if (!character.HasArtifacts) return null;
        for (var i = 0; i < character.EquippedArtifacts.Count; i++)
        {
            if (artifacts.GetWornArtifact(character, character.EquippedArtifacts[i]) is not { } artifact) continue;
            if (artifact.primaryModifier is { } first
                && CharacterModifier.GetModifierValue(type, first, MultiplyType.Sum, ref multiplier, ref additive) is { } set) return set;
            if (CharacterModifier.GetModifierValue(type, artifact.subModifiers, MultiplyType.Sum, ref multiplier, ref additive) is { } setByOther)
                return setByOther;
            ArtifactStatHelper.ApplyGlyphEnchants(artifact, type, ref multiplier, ref additive);
        }
        foreach (var (setId, count) in CompleteSets(character))
            for (var i = 0; i < count; i++)
                if (CharacterModifier.GetModifierValue(type, sets.GetSetData(setId)?.BonusStatus.Modifiers,
                    MultiplyType.Sum, ref multiplier, ref additive) is { } set) return set;
        return null;
    }

    public IEnumerable<CharacterStatusBaseData> GetStatuses(ICharacter character, BattleInfo battleInfo) =>
        [.. CompleteSets(character).SelectMany(set => Enumerable.Repeat(sets.GetSetData(set.SetId)!.BonusStatus, set.Count))];

    /// The complete artifact sets that the character wears, as text for the battle log, such as "Gravewarden x2".
    public IEnumerable<string> DescribeSets(ICharacter character) =>
        from worn in CompleteSets(character, isForDisplay: true)
        let set = sets.GetSetData(worn.SetId)!
        select (set.Name == "" ? set.LocalizedName : set.Name) + (worn.Count > 1 ? $" x{worn.Count}" : "");

    List<(int SetId, int Count)> CompleteSets(ICharacter character, bool isForDisplay = false)
    {
        ArtifactUtils.GetArtifactSets(character, sets, artifacts, isForDisplay, completeSets ??= []);
        return completeSets;
    }
}
