using Engine.Drawing;
using Game.Characters.Abilities;
using Game.Kit.Surfaces;

namespace Game.Screens.Tooltips;

/// The signs beside the figures of an ability.
public static class AttackTypeIcons
{
    public static Still IconHits { get; } = new IconPicture("attack");
    public static Still IconCycle { get; } = new IconPicture("clock");
    public static Still IconLocked { get; } = new IconPicture("lock");
    public static Still IconUnlocked { get; } = new IconPicture("check");

    public static Still? GetTargetTypeSprite(AbilityTargetingType type) => type == AbilityTargetingType.Unknown ? null : new TargetPattern(type);
}
