namespace Game.PartySelection;

/// Opens the party selection.
public sealed record PartySelectionSignal(PartySelectionViewModel Payload);
