namespace Game.Currencies;

/// Groups of similar currencies, whose bars in the top panel are close together and share one plus button. PillarsCurrency are the medals for the pillars of
/// power, TalentItems the runes for talents.
public enum CurrencyGroup { None = 0, Potions = 1, PillarsCurrency = 2, TalentItems = 3 }
