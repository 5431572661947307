using Game.Characters;
using Game.Stages;

namespace Game.Battles.Portals;

/// Who comes out of a portal, and when. Turns are those of the player's side.
public interface IBattlePortalSummonsManager
{
    IReadOnlyList<PortalSpawnInfo> GetSpawnInfo(int turn);
    bool DidFinishSpawning(int turn);

    /// Those of this very turn count until they are out.
    bool IsAnybodyToCome(int turn);

    void AddSpawnedCharacter(int turn, ICharacter character);
    bool DidSpawnCharactersOnTurn(int turn);

    /// Whoever comes out is a wave of its own, which starts once.
    bool TryConsumeWaveStart(int turn);

    bool DidClearEnemiesOfTurn(int turnIndex);
    HashSet<int> GetClearedWaves();

    /// Of all who were to come.
    float GetEnemiesKilledRatio();
}
