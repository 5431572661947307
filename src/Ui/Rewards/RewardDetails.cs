using Engine;
using Game.Heroes.Card;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Infrastructure.Signals;

namespace Game.Rewards;

/// What a tap on a reward opens, wherever it stands: a hero's card, or else a few words beside it.
public sealed class RewardDetails(IInfoTooltipManager tooltips, HeroCardViewModel.Factory cards, IProjectContextSignalBus signals)
{
    public void Show(PlayerReward reward, SceneObject anchor, Func<InfoTooltipProperties, InfoTooltipProperties>? modifier = null)
    {
        if (reward is { rewardType: RewardType.hero, AsCharacterBaseData: { IsSupported: true, IsDragon: false } } && signals.IsSubscribed<HeroCardSignal>())
            signals.Fire(new HeroCardSignal(cards.CreateForReward(reward)));
        else
            tooltips.ShowForReward(reward, anchor, RewardUtils.RewardToSprite(reward), tooltipPropertiesModifier: modifier);
    }
}
