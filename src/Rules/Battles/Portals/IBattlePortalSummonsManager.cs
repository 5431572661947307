using Game.Characters;
using Game.Stages;

namespace Game.Battles.Portals;

/// Who comes out of a portal, and when. Turns are those of the player's side.
public interface IBattlePortalSummonsManager
{
    IReadOnlyList<PortalSpawnInfo> GetSpawnInfo(int turn);
    bool DidFinishSpawning(int turn);

    /// Those who come in this turn count until they are out.
    bool IsAnybodyToCome(int turn);

    void AddSpawnedCharacter(int turn, ICharacter character);
    bool DidSpawnCharactersOnTurn(int turn);

    /// The arrivals of a turn count as a wave, whose start is told once. True the first time.
    bool TryConsumeWaveStart(int turn);

    bool DidClearEnemiesOfTurn(int turnIndex);
    HashSet<int> GetClearedWaves();

    /// The share of all planned arrivals who were killed.
    float GetEnemiesKilledRatio();
}
