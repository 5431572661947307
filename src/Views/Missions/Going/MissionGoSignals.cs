namespace Game.Missions.Going;

/// Raised when the player clicks the button that leads to where a quest of a pass or a mini event can be done. A null mission is logged as an error.
public readonly record struct MissionGoPressedSignal(SideQuestType questType, Mission? mission);

/// Raised when the player clicks the Go button of a mission, but all places where it can be done are still locked. The reason says
/// what the player must do first.
public readonly record struct MissionGoLockedSignal(Mission mission, string? reason = null);
