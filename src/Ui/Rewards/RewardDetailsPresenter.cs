using Engine;
using Game.Characters;
using Game.Dragons;
using Game.Heroes.Card;
using Game.Screens.Tooltips;
using Game.Widgets.Pictures;
using Infrastructure.Signals;

namespace Game.Rewards;

/// Shows the details of a reward when it is clicked: the card of a hero or dragon, or a tooltip for others.
public sealed class RewardDetailsPresenter(IInfoTooltipManager tooltips, HeroCardViewModel.Factory cards, ICharacterFactory characters,
    IProjectContextSignalBus signals)
{
    /// Shows the details of a reward beside an object. With isFullyGrown, heroes are shown with their maximum values.
    public void Show(PlayerReward reward, SceneObject anchor, Func<InfoTooltipProperties, InfoTooltipProperties>? modifier = null, bool isFullyGrown = false)
    {
        if (reward is { rewardType: RewardType.hero, AsCharacterBaseData: { IsSupported: true, IsDragon: false } } && signals.IsSubscribed<HeroCardSignal>())
            signals.Fire(new HeroCardSignal(isFullyGrown ? cards.CreateForMaxedOutHeroPreview(reward.itemId) : cards.CreateForReward(reward)));
        else if (reward is { rewardType: RewardType.hero, AsCharacterBaseData: { IsSupported: true, IsDragon: true } }
            && signals.IsSubscribed<ShowDragonCardScreenSignal>()
            && characters.CreateCharacterFromReward(reward.GetCopy(), player: null) is { } dragon)
            signals.Fire(new ShowDragonCardScreenSignal([dragon], dragon, DragonCardViewModel.ViewMode.ViewOnly));
        else
            tooltips.ShowForReward(reward, anchor, RewardUtils.RewardToSprite(reward), tooltipPropertiesModifier: modifier);
    }
}
