namespace Game.Currencies;

/// Groups of bars that are shown close together with one shared plus button.
public enum CurrencyGroup { None = 0, Potions = 1, PillarsCurrency = 2, TalentItems = 3 }
