namespace Game.GuildBosses;

public enum GuildBossDifficulty { Easy, Normal, Hard, Brutal, Nightmare, UltraNightmare }

public static class GuildBossDifficultyExtensionMethods
{
    /// All difficulties of guild bosses, the easiest first.
    public static IReadOnlyList<GuildBossDifficulty> ORDERED { get; } = Enum.GetValues<GuildBossDifficulty>();

    extension(GuildBossDifficulty difficulty)
    {
        public bool IsMaxDifficulty => difficulty == ORDERED[^1];

        /// True if this difficulty is higher than the other. Null counts as lower than any difficulty.
        public bool IsGreater(GuildBossDifficulty? other) => other is not { } known || difficulty > known;
        public bool IsGreaterOrEqual(GuildBossDifficulty? other) => difficulty == other || difficulty.IsGreater(other);
    }
}
