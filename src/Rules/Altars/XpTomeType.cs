using Game.Characters;

namespace Game.Altars;

public enum XpTomeType { Faith = 0, Force = 1, Wisdom = 2, Valor = 3, Mega = 4 }

/// Each class has a tome of its own; the Mega tome is of none.
public static class XpTomeTypesExtensions
{
    public static XpTomeType ToTomeType(this CharacterClasses characterClass) => Enum.IsDefined(characterClass)
        ? (XpTomeType)characterClass
        : throw new ArgumentOutOfRangeException(nameof(characterClass), characterClass, null);

    public static CharacterClasses ToCharacterClass(this XpTomeType xpTomeType)
        => (CharacterClasses)xpTomeType is var characterClass && Enum.IsDefined(characterClass)
        ? characterClass
        : throw new ArgumentOutOfRangeException(nameof(xpTomeType), xpTomeType, null);
}
