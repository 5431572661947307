namespace Game.Altars;

public enum AltarType { LevelUp, RankUp, Ascend, Abilities }
