namespace Game.Battles.Triggers;

/// What sets an ability, a trait, a talent or a status off by itself.
public abstract class BattleTrigger;
