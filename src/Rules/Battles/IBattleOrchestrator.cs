namespace Game.Battles;

/// Knows which battle goes on.
public interface IBattleOrchestrator
{
    BattleInfo? currBattleInfo { get; }
}
