namespace Game.Players.Boosts;

/// Draws attention to the experience boost's icon in the top panel with an animation. Fired when the player gets a boost, and after victories with one.
public readonly record struct AnimateTopPanelXpBoostSignal;
