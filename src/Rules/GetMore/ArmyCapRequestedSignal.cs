namespace Game.GetMore;

/// Opens the dialog for increasing the number of heroes, or tells the player that the maximum is reached.
public readonly record struct ArmyCapRequestedSignal(bool maxedOutState);
