namespace Game.Heroes.Card;

public enum CardViewMode
{
    /// A character that isn't the player's, such as in a reward or in a battle's statistics.
    ViewOnly,
    /// The player's own character.
    Editable,
    /// A character from a catalogue, shown with its maximum values.
    Tavern,
    Shards,
    PreBattlePreview,
    PreBattlePreviewArena,
    /// A minion that is mentioned in a tooltip.
    Minion,
}

public enum TabTypes { Abilities = 0, Artifacts = 1, AllStats = 2, BossGuide = 5 }
