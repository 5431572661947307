namespace Game.Workshops;

/// The state of the job that a workshop offers at one of its levels. Blocked means that the job of another level is running or completed.
public enum WorkshopJobState { Idle, Running, Ready, Locked, Blocked }

/// The result of starting or completing a job. If it isn't Done, nothing was paid.
public enum WorkshopOrderResult { Done, NothingToDo, RequirementMissing, DiamondsMissing, ArmyIsFull, NoConnection }
