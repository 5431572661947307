namespace Game.Battles.Costs;

/// Holds the provider of the additional energy costs that maps can have.
public sealed class GameRulesDependencyContainer
{
    public IBattleEnergyCostProvider EnergyCostProvider { get; } = new FreeBattleCostProvider();
}

/// Provides the additional energy that a battle on a certain battle map costs.
public interface IBattleEnergyCostProvider
{
    int GetBattleCostByMapId(string mapId);
}

sealed class FreeBattleCostProvider : IBattleEnergyCostProvider
{
    public int GetBattleCostByMapId(string mapId) => 0;
}
