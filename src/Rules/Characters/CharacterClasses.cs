/*
 * Defines the character classes, which of them has the advantage over another, and the conversion
 * to and from potion classes.
 */
using Game.Rewards.Items;

namespace Game.Characters;

/// <summary>
/// The order matters: RelationTo calculates with the numbers 0 to 2 of the first three.
/// </summary>
public enum CharacterClasses { Faith, Force, Wisdom, Valor }

public enum CharacterClassRelation { Neutral, Disadvantage, Advantage }

public static class CharacterClassesExtensions
{
    public static readonly IReadOnlyList<CharacterClasses> VALUES = Enum.GetValues<CharacterClasses>();

    /// The class advantage. Faith beats Force, Force beats Wisdom, Wisdom beats Faith. Valor is neutral.
    public static CharacterClassRelation RelationTo(this CharacterClasses attacker, CharacterClasses defender)
    {
        // Valor must be handled before the calculation, where its number 3 would give (3 + 1) % 3
        // = 1, an advantage over Force.
        if (attacker == defender || attacker == CharacterClasses.Valor || defender == CharacterClasses.Valor)
            return CharacterClassRelation.Neutral;
        // Each class beats the next, and the last beats the first: Wisdom gives (2 + 1) % 3 = 0,
        // which is Faith.
        return ((int)attacker + 1) % 3 == (int)defender ? CharacterClassRelation.Advantage : CharacterClassRelation.Disadvantage;
    }

    public static PotionClass ToPotionClass(this CharacterClasses charClass) => charClass switch
    {
        CharacterClasses.Faith => PotionClass.Faith,
        CharacterClasses.Force => PotionClass.Force,
        CharacterClasses.Wisdom => PotionClass.Wisdom,
        CharacterClasses.Valor => PotionClass.Valor,
        _ => throw new ArgumentOutOfRangeException(nameof(charClass), charClass, null),
    };

    /// <summary>
    /// Unlike ToPotionClass, which throws, this returns null for a potion class without a matching
    /// character class.
    /// </summary>
    public static CharacterClasses? ToCharacterClass(this PotionClass potionClass) => potionClass switch
    {
        PotionClass.Faith => CharacterClasses.Faith,
        PotionClass.Force => CharacterClasses.Force,
        PotionClass.Wisdom => CharacterClasses.Wisdom,
        PotionClass.Valor => CharacterClasses.Valor,
        _ => null,
    };
}
