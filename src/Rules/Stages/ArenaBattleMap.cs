using Game.Battles.Map;

namespace Game.Stages;

/// A battle map that can be used in the arenas and for the towers of a kingdom.
public sealed record ArenaBattleMap(string MapRef, BattleScenery Scenery, string AnalyticsName, string LocalizationKey);
