/*
 * Keeps the icons and colours for buildings in one place, as constants, ready-made bubbles and
 * mappings from a production state.
 */
using Game.Art;
using Game.Empire.Production;
using Game.Kit;

namespace Game.Empire.Buildings;

/// The icons and colours of the kingdom's buildings.
public static class EmpireUIConfig
{
    public const string ConstructionIcon = "hammer", ConstructionSpeedupIcon = "speed-up-1h", BuilderIcon = "builder", UpgradeIcon = "up", IdleIcon = "sleep";

    public static readonly BubbleData ConstructionReadyBubble = new(ConstructionIcon, Palette.Cream);
    public static readonly BubbleData ReducedProductionBubble = new("people", 0xFFE27A), NoProductionBubble = new("people", 0xFF9A86);
    public static readonly BubbleData TowerAttackWindowBubble = new("shield", 0xFFE27A) { WaitsAtEdge = true };
    /// <summary>
    /// The copy keeps the shield and WaitsAtEdge, so changes to the bubble above apply here too,
    /// except for its colour.
    /// </summary>
    public static readonly BubbleData TowerAttackWarningBubble = TowerAttackWindowBubble with { Color = 0xFF9A86 };

    /// <summary>
    /// Any state other than the two named ones gets the red cross.
    /// </summary>
    public static (string Icon, RgbColor Tone) Indicator(ProductionState state) => state switch
    {
        ProductionState.Optimal => ("tick", Palette.Green),
        ProductionState.SubOptimal => ("alert", 0xF09A2E),
        _ => ("close", Palette.Red),
    };

    /// <summary>
    /// Separate from the tones of Indicator, so a new state has to be added to both, or it falls
    /// into the last case.
    /// </summary>
    public static RgbColor TextColor(ProductionState state) => state switch
    {
        ProductionState.Optimal => Palette.Better,
        ProductionState.SubOptimal => 0xB5621C,
        _ => Palette.Worse,
    };
}
