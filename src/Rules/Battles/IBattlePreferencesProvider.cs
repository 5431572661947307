using Game.Players;

namespace Game.Battles;

/// How the player likes to fight.
public interface IBattlePreferencesProvider
{
    /// In battles such as the one that goes on; none without one.
    PlayerBattleConfig? GetCurrentBattleConfig();

    /// None without a key or a player.
    PlayerBattleConfig? GetForConfigId(string? configId);
}
