namespace Game.GetMore;

/// Opens the dialog that shows where to get more of something.
public readonly record struct GenericGetMoreRequestedSignal(GetMoreType type, bool isInsufficientFunds, object? metadata = null);
