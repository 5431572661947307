/*
 * Orders a quest's stages, which are saved as numbers, so keep their order.
 */
namespace Game.Missions;

public enum QuestStatus { NotStarted, InProgress, Completed, Claimed }
