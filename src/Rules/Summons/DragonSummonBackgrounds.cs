/*
 * Maps each look of a dragon summon to a landscape, an egg icon and a horizon flag through a
 * single switch, without any state.
 */
namespace Game.Summons;

public static class DragonSummonBackgrounds
{
    /// The landscape and the egg icon of a dragon summon. HasLowHorizon marks landscapes whose horizon isn't near the upper edge.
    public readonly record struct Images(string Background, string FullEggRef, bool HasLowHorizon = false);

    /// <summary>
    /// Common has no case of its own: it shares the fallback with unknown values, so a new type
    /// shows the dragon hall until it gets a case. Types may share a landscape, and then need the
    /// same flag: Christmas and Christmas2026 both use dawn-winter with a low horizon and differ
    /// only in the egg.
    /// </summary>
    public static Images Get(DragonSummonBackgroundType type) => type switch
    {
        DragonSummonBackgroundType.Featured => new("star-sky", "dragon-egg-featured"),
        DragonSummonBackgroundType.Halloween => new("night", "dragon-egg-halloween"),
        DragonSummonBackgroundType.Christmas => new("dawn-winter", "dragon-egg-christmas", HasLowHorizon: true),
        DragonSummonBackgroundType.Ice => new("frost", "dragon-egg-ice"),
        DragonSummonBackgroundType.Easter => new("dawn-spring", "dragon-egg-easter", HasLowHorizon: true),
        DragonSummonBackgroundType.MothersMay => new("blossom", "dragon-egg-may"),
        DragonSummonBackgroundType.SolarTower => new("desert", "dragon-egg-sun"),
        DragonSummonBackgroundType.Oasis => new("beach", "dragon-egg-oasis"),
        DragonSummonBackgroundType.TaintedFall => new("tainted", "dragon-egg-tainted"),
        DragonSummonBackgroundType.Christmas2026 => new("dawn-winter", "dragon-egg-winter", HasLowHorizon: true),
        _ => new("dragon-hall", "dragon-egg-common"),
    };
}
