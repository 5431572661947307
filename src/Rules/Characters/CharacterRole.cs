/*
 * Defines the roles of characters and groups them into categories by comparing their numbers.
 */
namespace Game.Characters;

/// <summary>
/// The order matters: ToCategory and IsAttacker test ranges, so a new role must stand among those
/// of its category.
/// </summary>
public enum CharacterRole
{
    Warrior,
    Slayer,
    Hunter,
    Thief,
    Marksman,
    Sorcerer,
    Sharpshooter,
    Duelist,
    Protector,
    Crusader,
    Enforcer,
    Summoner,
    Wizard,
    Healer,
    Leader,
    Dragon,
}

public enum CharacterRoleCategory { Melee, Ranged, Tank, Support }

public static class CharacterRoleExtensions
{
    /// <summary>
    /// Dragon lies outside the ranges and gives null, so it matches no category filter.
    /// </summary>
    public static CharacterRoleCategory? ToCategory(this CharacterRole role) => role switch
    {
        >= CharacterRole.Warrior and <= CharacterRole.Thief => CharacterRoleCategory.Melee,
        >= CharacterRole.Marksman and <= CharacterRole.Duelist => CharacterRoleCategory.Ranged,
        >= CharacterRole.Protector and <= CharacterRole.Enforcer => CharacterRoleCategory.Tank,
        >= CharacterRole.Summoner and <= CharacterRole.Leader => CharacterRoleCategory.Support,
        _ => null,
    };

    /// <summary>
    /// Covers melee, ranged and tank roles, but neither support nor dragons.
    /// </summary>
    public static bool IsAttacker(this CharacterRole role) => role is >= CharacterRole.Warrior and <= CharacterRole.Enforcer;
}
