using Game.Players;

namespace Game.PlayModes;

public readonly record struct ShowPlayModesScreenSignal;

/// Fired when the content of a mode's entry has changed.
public readonly record struct PlayModeUpdatedSignal(PlayModeType? PlayModeType);

public readonly record struct ShowCampaignSignal;
