using Infrastructure.Localization;

namespace Game.Summons.Odds;

/// How hatching works.
public sealed record FreeTextStatsDialogViewModel(SummonInstanceData SummonInstanceData) : ISummonStatsDialogViewModel
{
    public string TextComponentText => "SummonInfo.DragonSummonInfo".Translate();
}
