namespace Game.Battles.Actions;

/// How much a battle action changes the cooldowns of abilities. Full ends or restarts the whole cooldown, SingleTurn shortens or extends it by one turn.
public enum AtomicActionParamsCooldownResetType { Full, SingleTurn }
