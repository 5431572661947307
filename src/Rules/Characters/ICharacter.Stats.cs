namespace Game.Characters;

public partial interface ICharacter
{
    int Power { get; }

    /// The power at the last call of PrecalculatePower. Used to sort lists.
    int PrecalculatedPower { get; }
    void PrecalculatePower();

    int GetStatValueByType(CharacterStatType statType, StatFilter filter = StatFilter.All);

    /// The parts of a stat by source. Traits and talents are combined. The entry All is the sum.
    IReadOnlyDictionary<StatFilter, int> GetStatValuesBreakdown(CharacterStatType stat);

    /// Applies all of the character's modifiers of this type to a value, for example to the base value of a stat. `filter` selects the sources whose
    /// modifiers count, such as artifacts or statuses.
    float GetModifierValue(float baseValue, ModifierType modifierType, StatFilter filter = StatFilter.NoProgression);

    /// True in battles: values are then kept until a status, a trait or a talent changes.
    bool ShouldCacheStats { get; set; }

    /// True while an action is planned from another tile than the one on which the character stands.
    bool ShouldIgnoreLocationBasedContextStatuses { get; set; }

    void ResetStatCache();
    void InvalidateContextCache();
}
