using Engine;
using Game.Kit.Surfaces;
using Game.Screens.Tooltips;
using Game.Summons.Featured;

namespace Game.Summons;

/// Explains the event of a character summon in a tooltip beside its icon.
public sealed class SummonEventTooltips(IInfoTooltipManager tooltips)
{
    public void Show(SummonInstanceData summon, SceneObject sign)
    {
        if (!BoostedSummonUtils.IsSupportingTooltip(summon)) return;
        var card = BoostedSummonUtils.GetBoostedSummonCard(summon);
        tooltips.ShowTooltipUsingPayload(new(sign, new()
        {
            Title = card.Title,
            Description = card.Description,
            TitleImage = card.Icon is { } icon ? new IconPicture(icon) : null,
        }));
    }
}
