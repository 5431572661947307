namespace Game.Summons.Odds;

/// The odds of the moment in which they are asked for, and what else is to be said of them. Without a title it has its usual one.
public sealed record SummonStatsDialogRequest(Func<ISummonStatsDialogViewModel> Chances, ISummonStatsDialogViewModel Mercy, string? LocalizedTitle = null);
