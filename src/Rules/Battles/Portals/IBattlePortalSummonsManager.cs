using Game.Characters;
using Game.Stages;

namespace Game.Battles.Portals;

/// Schedules the characters that arrive through a portal. Turns are counted for the player's side.
public interface IBattlePortalSummonsManager
{
    IReadOnlyList<PortalSpawnInfo> GetSpawnInfo(int turn);
    bool DidFinishSpawning(int turn);

    /// True if enemies are still to arrive through the battle's portal in this or a later turn.
    bool HasUpcomingSpawns(int turn);

    void AddSpawnedCharacter(int turn, ICharacter character);
    bool DidSpawnCharactersOnTurn(int turn);

    /// Marks the wave of characters that came out of the portal in this turn as started. True only for the first call, and only if there were such
    /// characters.
    bool TryConsumeWaveStart(int turn);

    bool DidClearEnemiesOfTurn(int turnIndex);
    HashSet<int> GetClearedWaves();

    /// The share of the characters scheduled to arrive through the portal that were killed.
    float GetEnemiesKilledRatio();
}
