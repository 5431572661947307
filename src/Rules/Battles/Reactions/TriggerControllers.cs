namespace Game.Battles.Reactions;

public static class TriggerControllers
{
    /// They run in this order after every action, and results depend on it.
    public static IReadOnlyList<IBattleEngineTrigger> Create(BattleEngineUtils battle) => [];
}
