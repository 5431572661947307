namespace Game.Stages;

/// The waves of enemies that come through portals in portal dungeons, for each level of such a dungeon.
public sealed class PortalSummonConfiguration
{
    public IReadOnlyList<StageConfig> Stages { get; init; } = [];

    public sealed class StageConfig
    {
        public IReadOnlyList<PortalWaveConfig> WavesConfig { get; init; } = [];
    }
}
