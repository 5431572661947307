namespace Game.Characters.Abilities;

public enum AbilityCategory { Harmful, Support, Spawn, Walk }

public enum CharacterAbilityTargetType { Enemy, Ally, Object, EmptyTile, AnyCharacter }

public enum CharacterAbilityRangeType { Melee, Ranged, Self, Any, Unlimited, MeleeAndRanged, UnlimitedMelee }

/// Whether the player may choose an ability, when that doesn't follow from its trigger.
public enum CharacterAbilityDirectActivationTypes { Default, Disable, Allow, OnlyDirect }
