namespace Game.GetMore;

/// The player wants to know where to get more of something.
public readonly record struct GenericGetMoreRequestedSignal(GetMoreType type, bool isInsufficientFunds, object? metadata = null);

public enum GetMoreType { Gold = 14, DragonCoins = 17, DragonTooth = 18, DragonFood = 19, DragonEggs = 20, GuildCurrency = 23, Wood = 24, Iron = 25 }
