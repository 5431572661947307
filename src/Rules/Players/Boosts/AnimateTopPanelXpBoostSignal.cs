namespace Game.Players.Boosts;

/// The boost has done something: its sign in the top bar jumps.
public readonly record struct AnimateTopPanelXpBoostSignal;
