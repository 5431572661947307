namespace Game.Passes;

/// A cycle of a pass, in local time.
public readonly record struct PassCycle(DateTime Start, DateTime End, int Number);
