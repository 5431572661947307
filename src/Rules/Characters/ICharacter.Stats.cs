namespace Game.Characters;

public partial interface ICharacter
{
    int Power { get; }

    /// Remembered, so that lists can be sorted by it.
    int PrecalculatedPower { get; }
    void PrecalculatePower();

    int GetStatValueByType(CharacterStatType statType, StatFilter filter = StatFilter.All);

    /// Where a stat comes from; traits and talents share a part. Together they make the whole, which stands under All.
    IReadOnlyDictionary<StatFilter, int> GetStatValuesBreakdown(CharacterStatType stat);

    /// What a value becomes by everything that changes it.
    float GetModifierValue(float baseValue, ModifierType modifierType, StatFilter filter = StatFilter.NoProgression);

    /// On in battles: values are then kept until a status, a trait or a talent changes.
    bool ShouldCacheStats { get; set; }

    /// Set while a character is judged from a tile where it doesn't stand.
    bool ShouldIgnoreLocationBasedContextStatuses { get; set; }

    void ResetStatCache();
    void InvalidateContextCache();
}
