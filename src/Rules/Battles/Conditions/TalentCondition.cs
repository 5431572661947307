namespace Game.Battles.Conditions;

/// What must hold around a character for its trait or talent to work.
public abstract class TalentCondition;
