using Game.Campaign;

namespace Game.Dungeons;

/// How far the player has come in the dungeons. Levels count from 0.
public interface IRovuvodeProgressManager
{
    /// The highest that is open.
    int GetRovuvodeLevel(RovuvodeType type, SagaDifficulty difficulty);

    bool IsLevelBlitzed(RovuvodeType type, int levelIndex, SagaDifficulty difficulty);
}
