using Game.Battles.Map;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// A possible action in a battle: the use of an ability on a target, with the best tile to do it from.
public readonly record struct ActionPlan(CharacterAbility Ability, GridPosition Target,
    GridPosition? StandPosition, float Score, bool IsMeaningless, bool AffectsOnlyAvoidedTargets);
