namespace Game.Summons;

/// The player has seen who came, and calls as many again.
public readonly record struct MultiSummonAgainSignal;
