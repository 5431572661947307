/*
 * Names the icons for how an ability picks its targets and for hits, cycles and locks.
 */
using Game.Characters.Abilities;
using Infrastructure.Enums;

namespace Game.StaticData.Icons;

public static class AttackTypeIcons
{
    public const string IconHits = "attack", IconCycle = "clock", IconLocked = "lock", IconUnlocked = "unlock";

    /// <summary>
    /// Unknown is an expected value without an icon and gives null, so callers must handle that. A
    /// value without a case goes to UnhandledEnumValue, so a new targeting type needs its own line
    /// here.
    /// </summary>
    public static string? GetTargetTypeSprite(AbilityTargetingType abilityType) => abilityType switch
    {
        AbilityTargetingType.Unknown => null,
        AbilityTargetingType.Adjacent => "gauntlets",
        AbilityTargetingType.AOE => "hexes",
        AbilityTargetingType.AllInRange => "eye",
        AbilityTargetingType.Mass => "people",
        AbilityTargetingType.Self => "heroes",
        AbilityTargetingType.Single => "pin",
        AbilityTargetingType.Chain => "link",
        AbilityTargetingType.Piercing => "pierce",
        AbilityTargetingType.LineToTarget => "range",
        _ => SwitchCaseUtils.UnhandledEnumValue<AbilityTargetingType, string?>(abilityType),
    };
}
