namespace Game.Workshops;

/// The state of a job level. Blocked means that the job of another level is running or completed.
public enum WorkshopJobState { Idle, Running, Ready, Locked, Blocked }

/// The result of starting or completing a job. If it isn't Done, nothing was paid.
public enum WorkshopOrderResult { Done, NothingToDo, RequirementMissing, DiamondsMissing, ArmyIsFull, NoConnection }
