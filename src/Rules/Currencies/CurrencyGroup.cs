namespace Game.Currencies;

/// The bars of a group stand close together and share one plus.
public enum CurrencyGroup { None = 0, Potions = 1, PillarsCurrency = 2, TalentItems = 3 }
