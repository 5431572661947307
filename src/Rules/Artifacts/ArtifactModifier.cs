namespace Game.Artifacts;

/// A stat that an artifact raises by an amount or by a factor.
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
