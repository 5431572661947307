namespace Game.PartySelection;

/// The player is content with the party on the screen: it is saved, and the screen goes.
public readonly record struct PartySelectionAcceptedSignal;
