using Game.Players;

namespace Game.PlayModes;

public readonly record struct ShowPlayModesScreenSignal;

/// Fired when the content of a game mode's entry in the menu of all game modes has changed.
public readonly record struct PlayModeUpdatedSignal(PlayModeType? PlayModeType);

public readonly record struct ShowCampaignSignal;
