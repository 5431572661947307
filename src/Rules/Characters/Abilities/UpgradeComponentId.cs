namespace Game.Characters.Abilities;

/// The part of an ability that an upgrade improves; the upgrade's internal id names one of its values.
public enum UpgradeComponentId
{
    AbilityCooldown,
    AtomicActionAttack,
    AtomicActionApplyStatus,
    AtomicActionChangeHealth,
    AtomicActionChangeHealthSelf,
    AtomicActionSpawn,
    AtomicActionReviveLastDeadAlly,
    AtomicActionResurrectDeadEnemyAsAlly,
    AtomicActionReviveAllDeadAlliesInWave,
    AtomicActionChangeStatusDuration,
    AtomicActionStealBuffs,
}
