/*
 * Finds the local player's saved settings for a battle config. Without a current battle, an id or
 * a player, the result is null.
 */
using Game.Players;

namespace Game.Battles.Starts;

public sealed class BattlePreferencesProvider(ILocalPlayerProvider players, IBattleOrchestrator orchestrator) : IBattlePreferencesProvider
{
    public PlayerBattleConfig? GetCurrentBattleConfig() => GetForConfigId(orchestrator.currBattleInfo?.BattleConfigKey);

    public PlayerBattleConfig? GetForConfigId(string? configId) => configId == null ? null : players.LocalPlayer?.data.battleConfigs.GetConfig(configId);
}
