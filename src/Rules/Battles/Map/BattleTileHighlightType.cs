/*
 * Names the kinds of tile highlights and sorts them into groups for movement and abilities. The
 * groups are ranges between two members, so a member that is added or moved can change the answers
 * of IsMovement, IsAbility and the methods built on them.
 */
using Game.Characters.Abilities;

namespace Game.Battles.Map;

/// The kinds of tile highlights. The order matters, since related kinds are compared by their values.
public enum BattleTileHighlightType
{
    None,
    ActingCharacterSelected,
    ActingCharacterSelectedSupport,
    PossibleHarmfulAbility,
    InstantHarmfulAbility,
    ConfirmHarmfulAbility,
    PossibleSupportAbility,
    InstantSupportAbility,
    ConfirmSupportAbility,
    PossibleSpawnAbility,
    InstantSpawnAbility,
    ConfirmSpawnAbility,
    PossibleMovement,
    ConfirmMovement,
    Fly,
    Teleport,
    InfoSelected,
    SelectActingCharacter,
    SwitchActingCharacter,
    ActiveCharacterNoActions,
    DangerZone,
    NotInSight,
    ActionHighlightNegative,
    ActionHighlightPositive,
    ActionHighlightHeal,
}

public static class BattleTileHighlightTypeExtensions
{
    public static bool IsMovement(this BattleTileHighlightType self)
        => self is >= BattleTileHighlightType.PossibleMovement and <= BattleTileHighlightType.Teleport;

    /// <summary>
    /// The range starts at the supporting form of the selected character, so
    /// ActingCharacterSelected is no ability.
    /// </summary>
    public static bool IsAbility(this BattleTileHighlightType self) =>
        self is >= BattleTileHighlightType.ActingCharacterSelectedSupport and <= BattleTileHighlightType.ConfirmSpawnAbility;

    /// <summary>
    /// Cuts the ability range off before the three spawn kinds, leaving the members from
    /// ActingCharacterSelectedSupport to ConfirmSupportAbility.
    /// </summary>
    public static bool HasDisplayedPrediction(this BattleTileHighlightType self) => self.IsAbility() && self < BattleTileHighlightType.PossibleSpawnAbility;

    public static bool IsInstant(this BattleTileHighlightType self) => self is BattleTileHighlightType.InstantHarmfulAbility
        or BattleTileHighlightType.InstantSupportAbility or BattleTileHighlightType.InstantSpawnAbility;

    /// <summary>
    /// The range type matters only for movement highlights: Fly is not actionable with Self or
    /// Unlimited, while PossibleSpawnAbility is with either. Highlights in neither group, such as
    /// DangerZone, never are.
    /// </summary>
    public static bool IsActionable(this BattleTileHighlightType self, CharacterAbilityRangeType rangeType) => self.IsMovement()
        ? rangeType is not (CharacterAbilityRangeType.Self or CharacterAbilityRangeType.Unlimited)
        : self.IsAbility();

    public static BattleTileHighlightType ActionHighlight(bool isPositive) =>
        isPositive ? BattleTileHighlightType.ActionHighlightPositive : BattleTileHighlightType.ActionHighlightNegative;
}
