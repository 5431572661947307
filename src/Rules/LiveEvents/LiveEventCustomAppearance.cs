/*
 * Names the themes that a live event can have.
 */
namespace Game.LiveEvents;

/// <summary>
/// Saved events hold the number of the theme, so new ones belong at the end.
/// </summary>
public enum LiveEventCustomAppearance
{
    Normal,
    Halloween,
    Christmas,
    Ice,
    Easter,
    MothersMay,
    SolarTower,
    Oasis,
    TaintedFall,
}
