namespace Game.Currencies;

/// How an amount compares to its cap.
public enum AmountState { Under = 0, AtCap = 1, Over = 2 }
