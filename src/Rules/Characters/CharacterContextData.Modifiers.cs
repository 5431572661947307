namespace Game.Characters;

public sealed partial class CharacterContextData
{
    readonly bool[] heldModifiers = new bool[(int)Enum.GetValues<ModifierType>()[^1] + 1];
    readonly List<ModifierType> internalModifiers = [];
    bool isModifierCacheDirty = true;

    public bool IsCharacterDisabled => HoldsModifier(ModifierType.CantAct);
    public bool ArePassivesBlocked => HoldsModifier(ModifierType.CantAct) || HoldsModifier(ModifierType.RunFromEnemies) || HoldsModifier(ModifierType.BlockPassives);
    public bool AreExtraTurnsBlocked => HoldsModifier(ModifierType.BlockExtraTurns);

    /// Whether a status, an active trait or talent, or the battle itself gives the character this modifier.
    public bool HoldsModifier(ModifierType type)
    {
        if (isModifierCacheDirty) RebuildModifierCache();
        return heldModifiers[(int)type];
    }

    public void AddInternalModifier(ModifierType type)
    {
        internalModifiers.Add(type);
        MarkModifierCacheDirty();
    }

    public void MarkModifierCacheDirty() => isModifierCacheDirty = true;

    void RebuildModifierCache()
    {
        isModifierCacheDirty = false;
        Array.Clear(heldModifiers);
        foreach (var type in internalModifiers) heldModifiers[(int)type] = true;
        foreach (var status in statuses) Hold(status.BaseData.Modifiers);
        foreach (var trait in traits.Active) if (trait.IsActive) Hold(trait.BaseData.Modifiers);
        foreach (var talent in talents.Active) if (talent.IsActive) Hold(talent.BaseData.Modifiers);

        void Hold(IReadOnlyList<CharacterModifier> modifiers)
        {
            for (var i = 0; i < modifiers.Count; i++) heldModifiers[(int)modifiers[i].ModifierType] = true;
        }
    }
}
