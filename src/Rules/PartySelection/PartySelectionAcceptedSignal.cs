namespace Game.PartySelection;

/// Fired when the player has confirmed the party. It is then saved, and the screen closes.
public readonly record struct PartySelectionAcceptedSignal;
