/*
 * Decides whether a character may be a target by what he is: his class, faction, role, type or
 * boss status. The base class seals IsTargetValid and forwards it to IsFit, which receives the
 * character alone, so subclasses supply one comparison each. A filter that needs the actor, the
 * map or the ability has to derive from BattleAtomicActionTargetSelectionFilter directly.
 */
using Game.Battles.Execution;
using Game.Characters;

namespace Game.Battles.Targets;

/// Base class of filters for a battle action's targets that only check the target itself, such as its class.
public abstract class CharacterTargetFilterBase : BattleAtomicActionTargetSelectionFilter
{
    /// <summary>
    /// Sealed together with IsTargetValid: IsFit isn't given the actor, so the answer can't vary
    /// with the tile he acts from.
    /// </summary>
    public sealed override bool DependsOnActorTile => false;

    protected abstract bool IsFit(ICharacter character);

    public sealed override bool IsTargetValid(ICharacter character, CharacterAbilityExecutionDTO dto) => IsFit(character);
}

public sealed class BattleAtomicActionTargetSelectionFilterByClass : CharacterTargetFilterBase
{
    /// <summary>
    /// The @ only allows a C# keyword as a name, so the property is really called "class".
    /// </summary>
    public CharacterClasses @class { get; init; }
    protected override bool IsFit(ICharacter character) => character.ClassId == @class;
}

public sealed class BattleAtomicActionTargetSelectionFilterByFaction : CharacterTargetFilterBase
{
    public CharacterFaction faction { get; init; }
    protected override bool IsFit(ICharacter character) => character.Faction == faction;
}

public sealed class BattleAtomicActionTargetSelectionFilterByRole : CharacterTargetFilterBase
{
    public CharacterRole role { get; init; }
    protected override bool IsFit(ICharacter character) => character.Role == role;
}

public sealed class BattleAtomicActionTargetSelectionFilterByRoleCategory : CharacterTargetFilterBase
{
    public CharacterRoleCategory roleCategory { get; init; }
    /// <summary>
    /// Compares categories, so a role passes through the category it converts to and needn't be
    /// named itself.
    /// </summary>
    protected override bool IsFit(ICharacter character) => character.Role.ToCategory() == roleCategory;
}

public sealed class BattleAtomicActionTargetSelectionFilterByTypes : CharacterTargetFilterBase
{
    /// <summary>
    /// Empty by default, and then no character passes. With several types, one match is enough.
    /// </summary>
    public IReadOnlyList<CharacterTypes> types { get; init; } = [];
    protected override bool IsFit(ICharacter character) => types.Contains(character.Type);
}

public sealed class BattleAtomicActionTargetSelectionFilterIsBoss : CharacterTargetFilterBase
{
    protected override bool IsFit(ICharacter character) => character.Type == CharacterTypes.CharacterTypeBoss;
}

/// <summary>
/// Reads a flag of its own instead of the type, so this filter and the one for bosses can disagree
/// about the same character.
/// </summary>
public sealed class BattleAtomicActionTargetSelectionFilterIsBigBoss : CharacterTargetFilterBase
{
    protected override bool IsFit(ICharacter character) => character.IsBigBoss;
}

public sealed class BattleAtomicActionTargetSelectionFilterIsMinion : CharacterTargetFilterBase
{
    protected override bool IsFit(ICharacter character) => character.Type == CharacterTypes.CharacterTypeMinion;
}

public sealed class BattleAtomicActionTargetSelectionFilterIsNotMinion : CharacterTargetFilterBase
{
    /// <summary>
    /// Names the accepted types instead of excluding minions, so a type that isn't listed fails,
    /// including one added to the enum later.
    /// </summary>
    protected override bool IsFit(ICharacter character) =>
        character.Type is CharacterTypes.CharacterTypeHero or CharacterTypes.CharacterTypeEnemy or CharacterTypes.CharacterTypeBoss;
}

public sealed class BattleAtomicActionTargetSelectionFilterIsNotObject : CharacterTargetFilterBase
{
    /// <summary>
    /// The same types as in the filter above plus minions. A new type that should pass both has to
    /// be added to both lists.
    /// </summary>
    protected override bool IsFit(ICharacter character) => character.Type
        is CharacterTypes.CharacterTypeHero or CharacterTypes.CharacterTypeEnemy or CharacterTypes.CharacterTypeBoss or CharacterTypes.CharacterTypeMinion;
}
