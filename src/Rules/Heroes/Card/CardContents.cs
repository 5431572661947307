namespace Game.Heroes.Card;

/// What a card shows beyond name, stats and abilities.
[Flags]
public enum CardContents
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

public static class CardModes
{
    public static bool Shows(this CardViewMode mode, CardContents contents) => ContentsOf(mode).HasFlag(contents);

    static CardContents ContentsOf(CardViewMode mode) => mode switch
    {
        CardViewMode.ViewOnly => CardContents.Talents | CardContents.CloseButton,
        CardViewMode.Editable => CardContents.Editing | CardContents.AbilityLevels | CardContents.Artifacts | CardContents.Talents,
        CardViewMode.Tavern => CardContents.MaxStatsNote,
        CardViewMode.Shards => CardContents.Shards,
        CardViewMode.PreBattlePreview => CardContents.AbilityLevels | CardContents.CloseButton,
        CardViewMode.PreBattlePreviewArena => CardContents.AbilityLevels | CardContents.Artifacts | CardContents.Talents | CardContents.CloseButton,
        CardViewMode.Minion => CardContents.CloseButton,
        _ => throw new ArgumentOutOfRangeException(nameof(mode), mode, null),
    };
}
