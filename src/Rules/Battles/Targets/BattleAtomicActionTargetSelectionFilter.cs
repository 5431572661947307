namespace Game.Battles.Targets;

/// Which of the chosen characters an action spares.
public abstract class BattleAtomicActionTargetSelectionFilter;
