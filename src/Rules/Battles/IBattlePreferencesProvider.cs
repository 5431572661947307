using Game.Players;

namespace Game.Battles;

/// The player's settings for battles.
public interface IBattlePreferencesProvider
{
    /// The settings for the running battle's mode. Null without a battle.
    PlayerBattleConfig? GetCurrentBattleConfig();

    /// The settings under this key. Null without a key or a player.
    PlayerBattleConfig? GetForConfigId(string? configId);
}
