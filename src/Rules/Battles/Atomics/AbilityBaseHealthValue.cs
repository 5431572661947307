namespace Game.Battles.Atomics;

/// Of what a healing or a loss of health is a share.
public enum AbilityBaseHealthValue { DamageInflicted, SelfMaxHealth, TargetMaxHealth, DamageInflictedPerTarget }
