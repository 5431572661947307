using Game.Battles;

namespace Game.Stages;

/// Asks how often a battle is to be fought. As long as nobody binds it, no button offers that.
public interface IMultiBattleSettingsDialogUIController
{
    Task ShowSettings(ShowMultiBattleSettingsSignal signal);
}

/// The callback gets the first battle of the series, and starts it.
public sealed record ShowMultiBattleSettingsSignal(BattleInfo battleInfo, Action<BattleInfo> onStartCallback);
