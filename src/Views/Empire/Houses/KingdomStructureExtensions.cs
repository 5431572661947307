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
    const float BesideDoor = .8f;

    public static string ToStructureName(this KingdomStructureType type) => Keys(type) is var (name, _) ? name.Translate() : "";
    public static string ToStructureDescription(this KingdomStructureType type) => Keys(type) is var (_, description) ? description.Translate() : "";

    /// A snowman or an egg, on the right of the door.
    internal static void SeasonalOverlay(this ISceneElement house, ISeasonConfigManager seasons, KingdomStructureType type, float zoom)
    {
        if (seasons.GetCurrentSeasonConfig()?.KingdomStructureOverlays.GetValueOrDefault(type) is { } prop)
            house.Child("Season").Share(BesideDoor, BesideDoor).MapProp(prop, zoom);
    }

    /// None where no feature lives.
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
