using Game.Battles.Map;
using Game.Characters.Abilities;

namespace Game.Battles.Automation;

/// An ability on a tile, from the best place for it.
public readonly record struct ActionPlan(CharacterAbility Ability, GridPosition Target,
    GridPosition? StandPosition, float Score, bool IsMeaningless, bool AffectsOnlyAvoidedTargets);
