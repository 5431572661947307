using Infrastructure.Localization;

namespace Game.Summons.Odds;

/// The text that explains how dragons are summoned.
public sealed record FreeTextStatsDialogViewModel(SummonInstanceData SummonInstanceData) : ISummonStatsDialogViewModel
{
    public string TextComponentText => "SummonInfo.DragonSummonInfo".Translate();
}
