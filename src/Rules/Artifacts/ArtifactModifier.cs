namespace Game.Artifacts;

/// The stats that artifacts can raise, each by an amount or by a factor.
public enum ArtifactModifier
{
    AddAttack,
    MultiplyAttack,
    AddHealth,
    MultiplyHealth,
    AddDefense,
    MultiplyDefense,
    AddResistance,
    MultiplyResistance,
    AddBlockDamage,
    MultiplyBlockDamage,
    AddBlockRate,
    MultiplyBlockRate,
    AddCriticalDamage,
    MultiplyCriticalDamage,
    AddCriticalRate,
    MultiplyCriticalRate,
    AddPierce,
    AddShieldEfficiency,
}
