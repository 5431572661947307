namespace Game.GetMore;

/// Opens the dialog that shows where the player can get more of an item, a currency or a character. GetMoreType describes the metadata that each type needs.
public readonly record struct GenericGetMoreRequestedSignal(GetMoreType type, bool isInsufficientFunds, object? metadata = null);
