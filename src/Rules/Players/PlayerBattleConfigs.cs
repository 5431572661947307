using MemoryPack;

namespace Game.Players;

[MemoryPackable(GenerateType.VersionTolerant)]
public partial class PlayerBattleConfigs
{
    [MemoryPackOrder(0)] public List<PlayerBattleConfig> configs { get => field ??= []; set; }

    /// The auto-battle settings of the game mode with this key. Created if they don't exist yet.
    public PlayerBattleConfig GetConfig(string key)
    {
        if (configs.Find(config => config.key == key) is { } known) return known;
        configs.Add(new() { key = key });
        return configs[^1];
    }
}
