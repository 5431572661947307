namespace Game.Players.Levels;

public sealed class PlayerProgressionConfigProvider : IPLayerProgressionConfigProvider
{
    public IReadOnlyList<PlayerPerLevelConfig> GetAllLevelConfigs() => PlayerLadder.Levels;
}
