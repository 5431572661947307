using Game.Players;

namespace Game.Battles;

/// Finds the player's auto-battle settings, which are saved for each game mode.
public interface IBattlePreferencesProvider
{
    /// The settings for the running battle's mode. Null without a battle.
    PlayerBattleConfig? GetCurrentBattleConfig();

    /// The settings under this key. Null without a key or a player.
    PlayerBattleConfig? GetForConfigId(string? configId);
}
