using Game.Campaign;

namespace Game.Dungeons.Levels;

/// The dungeon to show. Without a level, scrolls to the highest unlocked one. Without a difficulty, uses the previous one.
public sealed record RovuvodeLevelsState(RovuvodeDefinitionModel RovuvodeDefinitionModel, int? LevelNumberToFocusOn = null, SagaDifficulty? Difficulty = null);
