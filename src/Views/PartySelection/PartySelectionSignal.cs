namespace Game.PartySelection;

/// Asks the player to choose a party, from anywhere.
public sealed record PartySelectionSignal(PartySelectionViewModel Payload);
