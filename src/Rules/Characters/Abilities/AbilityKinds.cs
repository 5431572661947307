namespace Game.Characters.Abilities;

public enum AbilityCategory { Harmful, Support, Spawn, Walk }

public enum CharacterAbilityTargetType { Enemy, Ally, Object, EmptyTile, AnyCharacter }

public enum CharacterAbilityRangeType { Melee, Ranged, Self, Any, Unlimited, MeleeAndRanged, UnlimitedMelee }

/// Whether an ability can be used with a button, without choosing a target. By default this depends on its range. With OnlyDirect, no targets are highlighted
/// on the map.
public enum CharacterAbilityDirectActivationTypes { Default, Disable, Allow, OnlyDirect }
