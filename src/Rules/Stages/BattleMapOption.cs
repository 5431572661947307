using Game.Battles.Map;

namespace Game.Stages;

/// A board that the arenas and the towers of a kingdom choose from.
public sealed record BattleMapOption(string MapRef, BattleScenery Scenery, string AnalyticsName, string LocalizationKey);
