using static Game.Characters.Statuses.CharacterStatusBaseData;

namespace Game.Battles.Automation;

public static class AutomationSchemaFactorExtensions
{
    public static AutomationSchemaFactorType AddFactor(StatusEffectType effectType) =>
        effectType == StatusEffectType.Buff ? AutomationSchemaFactorType.AddBuff : AutomationSchemaFactorType.AddDebuff;
    public static AutomationSchemaFactorType RemoveFactor(StatusEffectType effectType) =>
        effectType == StatusEffectType.Buff ? AutomationSchemaFactorType.RemoveBuff : AutomationSchemaFactorType.RemoveDebuff;

    /// The default weight of this factor in the decisions of the auto-battle. 0 for distances to targets that are in range anyway.
    public static float DefaultValue(this AutomationSchemaFactorType factorType)
        => factorType >= AutomationSchemaFactorType.DistanceToAllyTargetsInRange ? 0 : 1;
}
