namespace Game.Stages;

/// The waves of each portal, by the level of its dungeon.
public sealed class PortalSummonConfiguration
{
    public IReadOnlyList<StageConfig> Stages { get; init; } = [];

    public sealed class StageConfig
    {
        public IReadOnlyList<PortalWaveConfig> WavesConfig { get; init; } = [];
    }
}
