namespace Game.Heroes.Card;

public enum CardViewMode
{
    /// The card shows a character that isn't the player's own, such as in a reward or in a battle's statistics.
    ViewOnly,
    /// The card shows the player's own character, which can be upgraded there.
    Editable,
    /// The card shows a character that the player could get, for example by a summon, with its maximum values.
    Tavern,
    Shards,
    PreBattlePreview,
    PreBattlePreviewArena,
    /// The card of a minion, opened from a tooltip that mentions it.
    Minion,
}

public enum TabTypes { Abilities = 0, Artifacts = 1, AllStats = 2, BossGuide = 5 }
