using Game.Players;

namespace Game.PlayModes;

/// The player wants to choose among the ways to play.
public readonly record struct ShowPlayModesScreenSignal;

/// What the entry of this mode shows has changed.
public readonly record struct PlayModeUpdatedSignal(PlayModeType? PlayModeType);

/// The player wants to go on with the campaign.
public readonly record struct ShowCampaignSignal;
