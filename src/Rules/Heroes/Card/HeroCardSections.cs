namespace Game.Heroes.Card;

/// What a card shows beyond name, stats and abilities.
[Flags]
public enum HeroCardSections
{
    Plain = 0,
    /// Upgrades, lock, tag, advice and votes.
    Editing = 1,
    AbilityLevels = 2,
    /// Also where nothing is worn.
    Artifacts = 4,
    /// Wherever artifacts are shown.
    Talents = 8,
    MaxStatsNote = 16,
    Shards = 32,
    /// A short look from the middle of something else: it is closed, where the others lead back.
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
