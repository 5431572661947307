/*
 * Names the icons for building resources, the town hall and requirements.
 */
namespace Game.StaticData.Icons;

public static class ConstructionIconsData
{
    public const string Wood = "wood", Iron = "iron", Gold = "gold", TownHall = "home", RequirementsMet = "tick", RequirementsNotMet = "close";
}
