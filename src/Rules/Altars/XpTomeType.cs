/*
 * Converts between character classes and experience tomes by casting their numbers, so each class
 * and its tome must share the same value.
 */
using Game.Characters;

namespace Game.Altars;

public enum XpTomeType { Faith = 0, Force = 1, Wisdom = 2, Valor = 3, Mega = 4 }

/// Types of experience tomes: one for each class, and the Mega tome for all.
public static class XpTomeTypesExtensions
{
    public static XpTomeType ToTomeType(this CharacterClasses characterClass) => Enum.IsDefined(characterClass)
        ? (XpTomeType)characterClass
        : throw new ArgumentOutOfRangeException(nameof(characterClass), characterClass, null);

    /// <summary>
    /// A cast accepts any number, so the result is checked afterwards, and a tome without a
    /// matching class throws.
    /// </summary>
    public static CharacterClasses ToCharacterClass(this XpTomeType xpTomeType)
        => (CharacterClasses)xpTomeType is var characterClass && Enum.IsDefined(characterClass)
        ? characterClass
        : throw new ArgumentOutOfRangeException(nameof(xpTomeType), xpTomeType, null);
}
