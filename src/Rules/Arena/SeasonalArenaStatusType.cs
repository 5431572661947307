namespace Game.Arena;

/// Whom the status of a season helps: a whole faction, or single heroes.
public enum SeasonalArenaStatusType { Faction = 0, Specific = 1 }
