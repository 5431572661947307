namespace Game.Heroes.Card;

public enum CardViewMode
{
    /// A reward, or somebody in the statistics of a battle.
    ViewOnly,
    /// The player's own.
    Editable,
    /// Out of a catalogue, at his best.
    Tavern,
    Shards,
    PreBattlePreview,
    PreBattlePreviewArena,
    /// Named in a tooltip.
    Minion,
}

public enum TabTypes { Abilities = 0, Artifacts = 1, AllStats = 2, BossGuide = 5 }
