using Game.Campaign;

namespace Game.Dungeons.Levels;

/// The dungeon whose levels are shown. Without a level to look at it is the highest that is open; without a difficulty, the last one.
public sealed record RovuvodeLevelsState(RovuvodeDefinitionModel RovuvodeDefinitionModel, int? LevelNumberToFocusOn = null, SagaDifficulty? Difficulty = null);
