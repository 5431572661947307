namespace Game.Battles.Atomics;

/// The base value for a change of health that is given as a multiple.
public enum AbilityBaseHealthValue { DamageInflicted, SelfMaxHealth, TargetMaxHealth, DamageInflictedPerTarget }
