namespace Game.Battles.Conditions;

/// What must hold for a step of an ability to be taken.
public abstract class BattleStepCondition;
