namespace Game.GuildBosses;

public enum GuildBossDifficulty { Easy, Normal, Hard, Brutal, Nightmare, UltraNightmare }
