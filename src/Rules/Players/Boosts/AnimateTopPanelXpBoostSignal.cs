namespace Game.Players.Boosts;

/// Plays the animation of the experience boost icon in the top panel.
public readonly record struct AnimateTopPanelXpBoostSignal;
