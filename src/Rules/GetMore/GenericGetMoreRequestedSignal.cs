namespace Game.GetMore;

/// The player wants to know where to get more of something.
public readonly record struct GenericGetMoreRequestedSignal(GetMoreType type, bool isInsufficientFunds, object? metadata = null);
