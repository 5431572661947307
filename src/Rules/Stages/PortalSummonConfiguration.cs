namespace Game.Stages;

/// The waves of enemies from portals, for each level of the dungeon.
public sealed class PortalSummonConfiguration
{
    public IReadOnlyList<StageConfig> Stages { get; init; } = [];

    public sealed class StageConfig
    {
        public IReadOnlyList<PortalWaveConfig> WavesConfig { get; init; } = [];
    }
}
