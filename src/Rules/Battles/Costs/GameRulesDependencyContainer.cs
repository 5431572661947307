namespace Game.Battles.Costs;

/// Rules that the game is given at its start.
public sealed class GameRulesDependencyContainer
{
    public IBattleEnergyCostProvider EnergyCostProvider { get; } = new FreeBattleCostProvider();
}

/// What a map costs beside the price of its stage.
public interface IBattleEnergyCostProvider
{
    int GetBattleCostByMapId(string mapId);
}

sealed class FreeBattleCostProvider : IBattleEnergyCostProvider
{
    public int GetBattleCostByMapId(string mapId) => 0;
}
