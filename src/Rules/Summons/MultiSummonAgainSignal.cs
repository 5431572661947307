namespace Game.Summons;

/// Requests another series of summons of the same size.
public readonly record struct MultiSummonAgainSignal;
