namespace Game.Characters;

public partial interface ICharacter
{
    int Power { get; }

    /// The power at the last call of PrecalculatePower, so that lists can be sorted by it.
    int PrecalculatedPower { get; }
    void PrecalculatePower();

    int GetStatValueByType(CharacterStatType statType, StatFilter filter = StatFilter.All);

    /// The parts of a stat by their sources; traits and talents share one. The sum stands under All.
    IReadOnlyDictionary<StatFilter, int> GetStatValuesBreakdown(CharacterStatType stat);

    /// The value after everything that changes it.
    float GetModifierValue(float baseValue, ModifierType modifierType, StatFilter filter = StatFilter.NoProgression);

    /// True in battles: values are then kept until a status, a trait or a talent changes.
    bool ShouldCacheStats { get; set; }

    /// True while an action is planned from a tile on which the character doesn't stand.
    bool ShouldIgnoreLocationBasedContextStatuses { get; set; }

    void ResetStatCache();
    void InvalidateContextCache();
}
