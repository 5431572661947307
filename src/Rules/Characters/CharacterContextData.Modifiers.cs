/*
 * Answers which modifiers a character holds and how they change its stats. HoldsModifier reads a
 * table of flags that is rebuilt on the first question after a change, and GetStatValue uses it to
 * skip the walk through statuses, traits and talents when nothing applies. Code that changes those
 * lists, or whether a trait is active, must call MarkModifierCacheDirty, or both the flags and the
 * character's cached stats stay outdated.
 */
using Game.Characters.Talents;

namespace Game.Characters;

public sealed partial class CharacterContextData
{
    /// <summary>
    /// Indexed by the number of the ModifierType, so TypesCount must be greater than the highest
    /// number in use.
    /// </summary>
    readonly bool[] heldModifiers = new bool[CharacterModifier.TypesCount];
    /// <summary>
    /// These only count as held. They carry no value, so GetStatValue finds nothing to add for
    /// them.
    /// </summary>
    readonly List<ModifierType> internalModifiers = [];
    bool isModifierCacheDirty = true;

    public bool IsCharacterDisabled => HoldsModifier(ModifierType.CantAct);
    public bool ArePassivesBlocked
        => HoldsModifier(ModifierType.CantAct) || HoldsModifier(ModifierType.RunFromEnemies) || HoldsModifier(ModifierType.BlockPassives);
    public bool AreExtraTurnsBlocked => HoldsModifier(ModifierType.BlockExtraTurns);

    /// Whether a status, an active trait or talent, or the battle itself gives the character this modifier.
    public bool HoldsModifier(ModifierType type)
    {
        if (isModifierCacheDirty) RebuildModifierCache();
        if (!heldModifiers[(int)type]) return false;
        // With a usage counter in the battle, each positive answer is counted, and the type that
        // the counter has switched off is reported as not held.
        if (Battle?.UsageCounter is not { } statistics) return true;
        statistics.Count(type);
        return statistics.SwitchedOff != type;
    }

    /// The first trait that is active and gives this modifier. Null if there is none.
    public CharacterTrait? GetActiveTraitByModifierType(ModifierType type) => FindActive(traits.Active, type);
    public CharacterTalent? GetActiveTalentByModifierType(ModifierType type) => FindActive(talents.Active, type);

    /// The value of a stat after the changes by statuses, traits and talents. Location-based statuses are those that only last while the character is next to
    /// their source or on a certain tile.
    public float GetStatValue(ModifierType type, StatFilter filter, float baseValue, bool shouldIgnoreLocationBasedStatuses)
    {
        // Also keeps the base value when the usage counter has switched this modifier off.
        if (!HoldsModifier(type)) return baseValue;
        var (multiplier, additive) = (1f, 0);
        // The groups are asked in the order statuses, traits, talents. The first set value ends
        // the chain and replaces the stat, while null passes on to the next group. Without a set
        // value, the additions come before the factor: base 100 with additive 20 and multiplier
        // 1.5 gives 180. ComputeBeforeBattle adds after multiplying and would give 170.
        return ((filter & StatFilter.Statuses) != 0
            ? GetModifierValueFromStatuses(type, shouldIgnoreLocationBasedStatuses, ref multiplier, ref additive) : null)
            ?? ((filter & StatFilter.Traits) != 0 ? GetModifierValueFromTraits(traits.Active, type, ref multiplier, ref additive) : null)
            ?? ((filter & StatFilter.Talents) != 0 ? GetModifierValueFromTraits(talents.Active, type, ref multiplier, ref additive) : null)
            ?? multiplier * (additive + baseValue);
    }

    /// The factor by which statuses, active traits and talents multiply the stat.
    public float GetStatMultiplier(ModifierType type)
    {
        // Stays 1 if nothing multiplies the stat. Additions are collected too, because the helpers
        // need the variable, but they aren't returned.
        var (multiplier, additive) = (1f, 0);
        _ = GetModifierValueFromStatuses(type, shouldIgnoreLocationBasedStatuses: false, ref multiplier, ref additive)
            ?? GetModifierValueFromTraits(traits.Active, type, ref multiplier, ref additive)
            ?? GetModifierValueFromTraits(talents.Active, type, ref multiplier, ref additive);
        return multiplier;
    }

    /// <summary>
    /// Returns a value only if a status sets the stat outright. Otherwise it returns null, and the
    /// effects are in multiplier and additive, which the caller must start at 1 and 0 or pass on
    /// from an earlier group. Artifact statuses are skipped here, although RebuildModifierCache
    /// marks their modifiers as held.
    /// </summary>
    public float? GetModifierValueFromStatuses(ModifierType type, bool shouldIgnoreLocationBasedStatuses, ref float multiplier, ref int additive)
    {
        foreach (var status in statuses)
            if (!status.BaseData.IsArtifactStatus && !(shouldIgnoreLocationBasedStatuses && status.IsLocationBased)
                && CharacterModifier.GetModifierValue(type, status.BaseData.Modifiers,
                    CharacterModifier.MultiplyType.Sum, ref multiplier, ref additive) is { } set) return set;
        return null;
    }

    /// <summary>
    /// Works for talents too, since they are a kind of trait. Those whose conditions don't hold at
    /// the moment are skipped.
    /// </summary>
    public static float? GetModifierValueFromTraits<T>(List<T> traits, ModifierType type, ref float multiplier, ref int additive) where T : CharacterTrait
    {
        foreach (var trait in traits)
            if (trait.IsActive && CharacterModifier.GetModifierValue(type, trait.BaseData.Modifiers,
                CharacterModifier.MultiplyType.Sum, ref multiplier, ref additive) is { } set) return set;
        return null;
    }

    public void AddInternalModifier(ModifierType type)
    {
        internalModifiers.Add(type);
        MarkModifierCacheDirty();
    }

    public void MarkModifierCacheDirty()
    {
        // Only marks the table, so several changes in a row cost one rebuild at the next question.
        isModifierCacheDirty = true;
        character.InvalidateContextCache();
    }

    static T? FindActive<T>(List<T> traits, ModifierType type) where T : CharacterTrait =>
        traits.Find(trait => trait.IsActive && trait.BaseData.Modifiers.Any(modifier => modifier.ModifierType == type));

    void RebuildModifierCache()
    {
        isModifierCacheDirty = false;
        // Without clearing, modifiers of ended statuses and inactive traits would still count as
        // held.
        Array.Clear(heldModifiers);
        foreach (var type in internalModifiers) heldModifiers[(int)type] = true;
        foreach (var status in statuses) Hold(status.BaseData.Modifiers);
        // The Active list holds the unlocked traits, and IsActive tells whether their conditions
        // hold now. Both are required.
        foreach (var trait in traits.Active) if (trait.IsActive) Hold(trait.BaseData.Modifiers);
        foreach (var talent in talents.Active) if (talent.IsActive) Hold(talent.BaseData.Modifiers);

        void Hold(IReadOnlyList<CharacterModifier> modifiers)
        {
            for (var i = 0; i < modifiers.Count; i++) heldModifiers[(int)modifiers[i].ModifierType] = true;
        }
    }
}
