using Game.Players;

namespace Game.Battles;

/// Finds the player's auto-battle settings, which are saved for each game mode.
public interface IBattlePreferencesProvider
{
    /// The player's auto-battle settings for the game mode of the running battle. Null without a battle.
    PlayerBattleConfig? GetCurrentBattleConfig();

    /// The player's auto-battle settings that are saved under this key. Null if the key is null or no player is loaded.
    PlayerBattleConfig? GetForConfigId(string? configId);
}
