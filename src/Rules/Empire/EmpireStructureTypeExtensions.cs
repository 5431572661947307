/*
 * Answers which building types produce or take heroes, and translates their names by keys that
 * TextKey derives from the enum names.
 */
using Infrastructure.Localization;
using Infrastructure.Logging;
using static Game.Empire.EmpireStructureType;

namespace Game.Empire;

public static class EmpireStructureTypeExtensions
{
    public static readonly IReadOnlyList<EmpireStructureType> PRODUCTION_STRUCTURES = [GoldMine, IronFoundry, WoodMill];

    /// True if heroes can be assigned to the building to work or to defend it.
    public static bool IsAssignable(this EmpireStructureType type) => type is DefenseTower or GoldMine or IronFoundry or WoodMill;

    public static string Translate(this EmpireStructureType type)
    {
        // Library and numbers outside the enum have no translation; they are logged and shown by
        // their plain name instead of throwing.
        if (type != Library && Enum.IsDefined(type)) return $"{type.TextKey()}.NameLocKey".Translate();
        VududuzLogger.LogReportedErrorOnce($"Untranslated structure type {type}", $"{type}");
        return $"{type}";
    }

    /// <summary>
    /// Forge gives "Empire.ForgeInstance"; only the tower's key differs from its enum name.
    /// </summary>
    internal static string TextKey(this EmpireStructureType type) => type == DefenseTower ? "Empire.TowerInstance" : $"Empire.{type}Instance";
}
