namespace Game.Passes;

/// A cycle of the battle pass or another pass, in local time. The levels begin anew with each cycle. Cycles are numbered consecutively.
public readonly record struct PassCycle(DateTime Start, DateTime End, int Number);
