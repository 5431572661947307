namespace Game.Characters.Abilities;

public enum AbilityCategory { Harmful, Support, Spawn, Walk }

public enum CharacterAbilityTargetType { Enemy, Ally, Object, EmptyTile, AnyCharacter }

public enum CharacterAbilityRangeType { Melee, Ranged, Self, Any, Unlimited, MeleeAndRanged, UnlimitedMelee }

/// Whether the player can choose an ability himself. By default this depends on its trigger.
public enum CharacterAbilityDirectActivationTypes { Default, Disable, Allow, OnlyDirect }
