namespace Game.Arena;

/// Who gets the seasonal bonus: all heroes of a faction, or certain heroes.
public enum SeasonalArenaStatusType { Faction = 0, Specific = 1 }
