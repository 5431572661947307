using Game.Battles;

namespace Game.Stages;

/// Shows the settings for repeated battles. If no implementation is registered, repeated battles aren't offered.
public interface IMultiBattleSettingsDialogUIController
{
    Task ShowSettings(ShowMultiBattleSettingsSignal signal);
}

/// Requests the settings for repeated battles. The callback receives the first battle of the series and must start it.
public sealed record ShowMultiBattleSettingsSignal(BattleInfo battleInfo, Action<BattleInfo> onStartCallback);
