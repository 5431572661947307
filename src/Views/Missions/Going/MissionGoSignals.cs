namespace Game.Missions.Going;

/// Raised when the player wants to continue a quest of a pass or a mini event.
public readonly record struct MissionGoPressedSignal(SideQuestType questType, Mission? mission);

/// Raised when the player clicks the Go button of a mission, but all places where it can be done are still locked.
public readonly record struct MissionGoLockedSignal(Mission mission);
