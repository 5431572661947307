namespace Game.Summons.Odds;

/// The odds, and what else is to be said of them. Without a title it has its usual one.
public sealed record SummonStatsPages(ISummonStatsDialogViewModel Chances, ISummonStatsDialogViewModel Mercy, string? LocalizedTitle = null);
