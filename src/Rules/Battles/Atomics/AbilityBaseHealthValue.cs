namespace Game.Battles.Atomics;

/// The value of which a healing or a loss of health is a share.
public enum AbilityBaseHealthValue { DamageInflicted, SelfMaxHealth, TargetMaxHealth, DamageInflictedPerTarget }
