namespace Game.Characters;

/// A character's stats. Each has the same number as the modifier type that changes it.
public enum CharacterStatType
{
    Attack = 0,
    Defense = 1,
    CriticalDamage = 3,
    CriticalRate = 4,
    BlockDamage = 5,
    BlockRate = 6,
    MovementRange = 7,
    SkillRange = 8,
    MaxHealth = 12,
    Pierce = 53,
    ShieldEfficiency = 54,
}

public static class CharacterStatTypeExtensionMethods
{
    public static bool IsPercentage(this CharacterStatType stat) =>
        stat is CharacterStatType.CriticalRate or CharacterStatType.BlockRate or CharacterStatType.Pierce or CharacterStatType.ShieldEfficiency;
}
