using Game.Characters;

namespace Game.Altars;

public enum XpTomeType { Faith = 0, Force = 1, Wisdom = 2, Valor = 3, Mega = 4 }

public static class XpTomeTypesExtensions
{
    public static XpTomeType ToTomeType(this CharacterClasses classId) => (XpTomeType)classId;
}
