namespace Game.Workshops;

/// Of one job level. Blocked: another one has the workshop to itself.
public enum WorkshopJobState { Idle, Running, Ready, Locked, Blocked }

/// What became of an order. Whatever isn't done has cost nothing.
public enum WorkshopOrderResult { Done, NothingToDo, RequirementMissing, DiamondsMissing, ArmyIsFull, NoConnection }
