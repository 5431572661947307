using Engine;
using Game.Completion.Pieces;
using Game.Dragons;
using Game.Empire;
using Game.Kit;
using Game.Rewards;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Completion.Gifts;

/// What the player has just been given.
public class CollectRewardsView : CompletionView
{
    float buttonDelay;
    bool isDragonSummon;
    int earnedDragonCoins;

    public required CompletionScreenTitleAreaView titleAreaView { get; init; }
    public required CompletionScreenRewardAreaView rewardAreaView { get; init; }
    public required ActionButton collectButton { get; init; }
    public DragonShopToolbarButton? dragonShopButton { get; init; }

    public override IReadOnlyList<RewardCell> CellsToCollect => rewardAreaView.RewardsPanel.Cells;

    /// Appears with the last rewards.
    protected virtual SceneObject WayOn => collectButton.Object;

    public override void LoadState(ICompletionScreenMinimalPayload state)
    {
        var payload = (CompletionScreenPayload)state;
        titleAreaView.Object.SetActive(payload.TitleAreaViewModel is not null);
        if (payload.TitleAreaViewModel is { } title) titleAreaView.Load(title with { Title = title.Title ?? "Completion.Gift".Translate() });
        buttonDelay = rewardAreaView.Load(payload.MainRewards, payload.FirstTimeOnlyRewards, payload.LabeledRewards, new()
        {
            isPremiumReward = payload.IsPremiumReward,
            isNewCharacterReward = payload.IsNewCharacterReward,
            allowHeroShardsProgressBar = payload.ViewState == CompletionScreenViewState.CollectMultiSummon,
        });
        WayOn.SetActive(false);
        dragonShopButton?.Object.SetActive(false);
        (isDragonSummon, earnedDragonCoins) = (payload is MultiSummonCompletionScreenPayload { IsDragonSummon: true }, payload.AllRewards.Sum(reward => reward.coinsEarned ?? 0));
    }

    protected override void OnCreate()
    {
        collectButton.Clicked += HandleOnClosed;
        if (dragonShopButton is { } shop) shop.OnShopButtonClickedEvent += HandleOnClosed;
    }

    protected override void OnEnable() => _ = Run(async token =>
    {
        await Loop.Delay(buttonDelay, unscaled: true, token);
        WayOn.SetActive(true);
        dragonShopButton?.Show(isWanted: isDragonSummon || earnedDragonCoins > 0, earnedDragonCoins);
        earnedDragonCoins = 0;
    });
}
