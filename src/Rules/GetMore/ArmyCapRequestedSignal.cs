namespace Game.GetMore;

/// The player wants room for more heroes, or has to be told that there is none left.
public readonly record struct ArmyCapRequestedSignal(bool maxedOutState);
