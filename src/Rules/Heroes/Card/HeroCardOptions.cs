namespace Game.Heroes.Card;

/// The optional parts of a character's card.
[Flags]
public enum HeroCardOptions
{
    Plain = 0,
    /// The controls for the player's own heroes: upgrades, lock, tag, recommendations and ratings.
    Editing = 1,
    AbilityLevels = 2,
    /// Shows the artifacts on the character's card, even if none are equipped.
    Artifacts = 4,
    /// Shows the talents on the character's card, together with the artifacts.
    Talents = 8,
    MaxStatsNote = 16,
    Shards = 32,
    /// A close button instead of a back button, for cards that are opened on top of another screen.
    CloseButton = 64,
}

public static class CardViewModeExtensions
{
    public static bool Shows(this CardViewMode mode, HeroCardOptions contents) => ContentsOf(mode).HasFlag(contents);

    static HeroCardOptions ContentsOf(CardViewMode mode) => mode switch
    {
        CardViewMode.ViewOnly => HeroCardOptions.Talents | HeroCardOptions.CloseButton,
        CardViewMode.Editable => HeroCardOptions.Editing | HeroCardOptions.AbilityLevels | HeroCardOptions.Artifacts | HeroCardOptions.Talents,
        CardViewMode.Tavern => HeroCardOptions.MaxStatsNote,
        CardViewMode.Shards => HeroCardOptions.Shards,
        CardViewMode.PreBattlePreview => HeroCardOptions.AbilityLevels | HeroCardOptions.CloseButton,
        CardViewMode.PreBattlePreviewArena => HeroCardOptions.AbilityLevels | HeroCardOptions.Artifacts
            | HeroCardOptions.Talents | HeroCardOptions.CloseButton,
        CardViewMode.Minion => HeroCardOptions.CloseButton,
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, null),
    };
}
