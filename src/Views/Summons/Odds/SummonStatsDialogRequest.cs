namespace Game.Summons.Odds;

/// The content of the dialog with the probabilities of a character summon. `Chances` is called whenever the probabilities are shown, and `Mercy` tells after
/// how many summons a rare hero is guaranteed. Without LocalizedTitle, the default title is used.
public sealed record SummonStatsDialogRequest(Func<ISummonStatsDialogViewModel> Chances, ISummonStatsDialogViewModel Mercy, string? LocalizedTitle = null);
