/*
 * Gives the feature buildings of the kingdom their translated names and descriptions and decorates
 * them for the season. Both texts come from one table of localization keys, so a new building
 * needs a single entry there.
 */
using Engine;
using Engine.Building;
using Game.Empire.Land;
using Game.Players.Seasons;
using Infrastructure.Enums;
using Infrastructure.Localization;
using static Game.Empire.KingdomStructureType;

namespace Game.Empire.Houses;

public static class KingdomStructureExtensions
{
    /// <summary>
    /// Serves as both the horizontal and the vertical share, so changing it moves the object
    /// diagonally.
    /// </summary>
    const float BesideDoor = .8f;

    /// <summary>
    /// A null pair doesn't match the pattern, so a building without keys gets an empty text instead
    /// of an exception here.
    /// </summary>
    public static string ToStructureName(this KingdomStructureType type) => Keys(type) is var (name, _) ? name.Translate() : "";
    public static string ToStructureDescription(this KingdomStructureType type) => Keys(type) is var (_, description) ? description.Translate() : "";

    /// Adds an object of the current season beside the building's door, such as a snowman. `zoom` is the object's scale.
    internal static void SeasonalOverlay(this ISceneElement building, ISeasonConfigManager seasons, KingdomStructureType type, float zoom)
    {
        // Nothing is added if there is no current season or if the season has no object for this
        // building.
        if (seasons.GetCurrentSeasonConfig()?.KingdomStructureOverlays.GetValueOrDefault(type) is { } prop)
            building.Child("Season").Share(BesideDoor, BesideDoor).MapProp(prop, zoom);
    }

    /// The localization keys of a building's name and description. Null for buildings without a feature.
    static (string Name, string Description)? Keys(KingdomStructureType type) => type switch
    {
        Altar => ("Kingdom.StructureAltar", "Kingdom.StructureAltarDescription"),
        TrainingGrounds => ("Kingdom.StructureTrainingGrounds", "Kingdom.StructureTrainingGroundsDescription"),
        PillarsOfPower => ("Kingdom.StructurePillars", "Kingdom.StructurePillarsDescription"),
        DiamondMine => ("Kingdom.StructureDiamondMine", "Kingdom.StructureDiamondsMineDescription"),
        KingdomStructureType.Tavern => ("Kingdom.StructureTavern", "Kingdom.StructureTavernDescription"),
        DragonsNest => ("Kingdom.StructureDragonsNest", "Kingdom.StructureDragonsNestDescription"),
        _ => SwitchCaseUtils.UnhandledEnumValue<KingdomStructureType, (string, string)?>(type),
    };
}
