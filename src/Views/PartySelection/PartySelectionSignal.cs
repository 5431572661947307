namespace Game.PartySelection;

/// Opens the screen on which the player selects a party. The payload contains the current party and the options of the selection.
public sealed record PartySelectionSignal(PartySelectionViewModel Payload);
