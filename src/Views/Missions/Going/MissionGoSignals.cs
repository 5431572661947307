namespace Game.Missions.Going;

/// Raised when the player wants to continue a quest of a pass or a mini event.
public readonly record struct MissionGoPressedSignal(SideQuestType questType, Mission? mission);

/// Raised if all places where the mission can be done are still locked.
public readonly record struct MissionGoLockedSignal(Mission mission);
