namespace Game.Missions.Going;

/// The player wants to go on with a quest of a pass or of a mini event.
public readonly record struct MissionGoPressedSignal(SideQuestType questType, Mission? mission);

/// Wherever it could be done is still closed.
public readonly record struct MissionGoLockedSignal(Mission mission);
