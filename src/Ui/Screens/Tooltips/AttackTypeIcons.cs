/*
 * Supplies the sprites for an ability's properties: four fixed icons, each created once and
 * shared, and a target pattern drawn for a given targeting type.
 */
using Engine.Drawing;
using Game.Characters.Abilities;
using Game.Kit.Surfaces;

namespace Game.Screens.Tooltips;

/// The icons for the properties of an ability.
public static class AttackTypeIcons
{
    public static StaticSprite IconHits { get; } = new IconPicture("attack");
    public static StaticSprite IconCycle { get; } = new IconPicture("clock");
    public static StaticSprite IconLocked { get; } = new IconPicture("lock");
    public static StaticSprite IconUnlocked { get; } = new IconPicture("check");

    /// <summary>
    /// Null for Unknown, so callers must cope without a picture; other types get a new one per
    /// call.
    /// </summary>
    public static StaticSprite? GetTargetTypeSprite(AbilityTargetingType type) => type == AbilityTargetingType.Unknown ? null : new TargetPatternPicture(type);
}
