using Game.Campaign;
using Game.Players.Levels;
using Infrastructure.Wiring;

namespace Tests.Heroes;

/// A ladder of player levels on which dragons and presets are open from the first.
sealed class EarlyDragons : IPLayerProgressionConfigProvider
{
    readonly PlayerPerLevelConfig[] levels =
    [
        .. PlayerLadder.Levels.Select(level => level with
        {
            Benefits = new() { EnergyCap = level.Benefits.EnergyCap, UnlockedFeatures = level.Level == 1 ? [UnlockItemType.Dragons, UnlockItemType.PartyPresetsPicker] : [] },
        }),
    ];

    public static void Bind(Container services) => services.BindInstance<IPLayerProgressionConfigProvider>(new EarlyDragons());

    public IReadOnlyList<PlayerPerLevelConfig> GetAllLevelConfigs() => levels;
}
