namespace Game.GetMore;

/// Opens the dialog for getting space for more heroes, or tells the player that the maximum is reached.
public readonly record struct ArmyCapRequestedSignal(bool maxedOutState);
