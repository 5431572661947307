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

    /// In a battle with a portal, marks the enemies who came out of it in this turn as a started wave. True only for the first call for this turn, and only
    /// if enemies came.
    bool TryConsumeWaveStart(int turn);

    bool DidClearEnemiesOfTurn(int turnIndex);
    HashSet<int> GetClearedWaves();

    /// The share of the characters scheduled to arrive through the portal that were killed.
    float GetEnemiesKilledRatio();
}
