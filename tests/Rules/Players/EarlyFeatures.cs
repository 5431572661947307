using Game.Campaign;
using Game.Players.Levels;
using Game.StaticData;

namespace Tests.Players;

static class EarlyFeatures
{
    /// The game's own content, but dragons and party presets are unlocked from the first level on.
    public static GameStaticDataContainer Content { get; } = RealContent.Tables with
    {
        PlayerLevelProgressionObject = new([.. PlayerLevelTable.Levels.Select(level => level with
        {
            Benefits = new() { EnergyCap = level.Benefits.EnergyCap, UnlockedFeatures = level.Level == 1 ? [UnlockItemType.Dragons, UnlockItemType.PartyPresetsPicker] : [] },
        })]),
    };
}
