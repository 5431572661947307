namespace Game.Heroes.Card;

/// The optional parts of a character's card.
[Flags]
public enum HeroCardSections
{
    Plain = 0,
    /// Everything for the player's own heroes: upgrades, lock, tag, recommendations and ratings.
    Editing = 1,
    AbilityLevels = 2,
    /// The artifacts, shown even if none are equipped.
    Artifacts = 4,
    /// The talents, shown together with the artifacts.
    Talents = 8,
    MaxStatsNote = 16,
    Shards = 32,
    /// A close button instead of a back button, for cards that are opened on top of another screen.
    CloseButton = 64,
}

public static class CardViewModeExtensions
{
    public static bool Shows(this CardViewMode mode, HeroCardSections contents) => ContentsOf(mode).HasFlag(contents);

    static HeroCardSections ContentsOf(CardViewMode mode) => mode switch
    {
        CardViewMode.ViewOnly => HeroCardSections.Talents | HeroCardSections.CloseButton,
        CardViewMode.Editable => HeroCardSections.Editing | HeroCardSections.AbilityLevels | HeroCardSections.Artifacts | HeroCardSections.Talents,
        CardViewMode.Tavern => HeroCardSections.MaxStatsNote,
        CardViewMode.Shards => HeroCardSections.Shards,
        CardViewMode.PreBattlePreview => HeroCardSections.AbilityLevels | HeroCardSections.CloseButton,
        CardViewMode.PreBattlePreviewArena => HeroCardSections.AbilityLevels | HeroCardSections.Artifacts
            | HeroCardSections.Talents | HeroCardSections.CloseButton,
        CardViewMode.Minion => HeroCardSections.CloseButton,
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, null),
    };
}
