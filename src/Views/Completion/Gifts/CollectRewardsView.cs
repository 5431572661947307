/*
 * Shows a list of rewards all in one view, with an optional title and buttons that appear when the
 * rewards have been revealed. LoadState fills the view, hides the buttons and stores the time of
 * the reveal; OnEnable then waits for that time, so the state has to be loaded before the view is
 * activated. When the player doubles the rewards, ShowDoubled replaces the payload and fills the
 * reward area again. Subclasses can have another button appear last by overriding ContinueButton.
 */
using Engine;
using Game.Completion.Pieces;
using Game.Dragons;
using Game.Empire;
using Game.Kit;
using Game.Rewards;
using Game.Wording;
using Infrastructure.Localization;

namespace Game.Completion.Gifts;

/// The result screen for rewards that the player gets outside of battles, for example from a chest.
public class CollectRewardsView : CompletionView
{
    CompletionScreenPayload payload = null!;
    /// <summary>
    /// The unscaled seconds until the buttons appear, as returned by the reward area.
    /// </summary>
    float buttonDelay;
    bool isDragonSummon;
    int earnedDragonCoins;

    public required CompletionScreenTitleAreaView titleAreaView { get; init; }
    public required CompletionScreenRewardAreaView rewardAreaView { get; init; }
    public required ActionButton collectButton { get; init; }
    public DragonShopToolbarButton? dragonShopButton { get; init; }
    public DoubleRewardButton? doubleRewardButton { get; init; }

    public override IReadOnlyList<RewardCell> CellsToCollect => rewardAreaView.RewardsPanel.Cells;

    /// <summary>
    /// Returns the current payload, so after doubling, a return to the screen shows the doubled
    /// rewards and not the offer.
    /// </summary>
    public override ICompletionScreenMinimalPayload Remainder => payload;

    /// The button that closes the view of received rewards. Appears with the last reward.
    protected virtual SceneObject ContinueButton => collectButton.Object;

    public override void LoadState(ICompletionScreenMinimalPayload state)
    {
        payload = (CompletionScreenPayload)state;
        // Without title data the whole area is hidden. Title data without a text gets the general
        // gift title.
        titleAreaView.Object.SetActive(payload.TitleAreaViewModel is not null);
        if (payload.TitleAreaViewModel is { } title) titleAreaView.Load(title with { Title = title.Title ?? "Completion.Gift".Translate() });
        buttonDelay = ShowRewards();
        // The view is reused, so buttons left visible by an earlier showing have to be hidden
        // again.
        ContinueButton.SetActive(false);
        dragonShopButton?.Object.SetActive(false);
        doubleRewardButton?.Show(payload.DoubleRewardAd, payload.DoubleRewardsAutoCollected);
        doubleRewardButton?.Object.SetActive(false);
        isDragonSummon = payload is MultiSummonCompletionScreenPayload { IsDragonSummon: true };
        // Rewards without coins count as 0.
        earnedDragonCoins = payload.AllRewards.Sum(reward => reward.coinsEarned ?? 0);
    }

    protected override void OnCreate()
    {
        collectButton.Clicked += HandleOnClosed;
        if (dragonShopButton is { } shop) shop.OnShopButtonClickedEvent += HandleOnClosed;
        if (doubleRewardButton is { } twice) twice.Doubled += ShowDoubled;
    }

    protected override void OnEnable() => _ = Run(async token =>
    {
        await Loop.Delay(buttonDelay, unscaled: true, token);
        ContinueButton.SetActive(true);
        doubleRewardButton?.Object.SetActive(true);
        // The shop button is wanted after a dragon summon even if no coins were earned, and after
        // other rewards if there are some.
        dragonShopButton?.Show(isWanted: isDragonSummon || earnedDragonCoins > 0, earnedDragonCoins);
        // Cleared once passed on, so that enabling the view again doesn't present the same coins a
        // second time.
        earnedDragonCoins = 0;
    });

    float ShowRewards() =>
        rewardAreaView.Load(payload.MainRewards, payload.FirstTimeOnlyRewards, payload.LabeledRewards, new()
        {
            isPremiumReward = payload.IsPremiumReward,
            isNewCharacterReward = payload.IsNewCharacterReward,
            allowHeroShardsProgressBar = payload.ViewState == CompletionScreenViewState.CollectMultiSummon,
            showsNames = payload.ViewState == CompletionScreenViewState.CollectMultiSummon || payload.AllRewards.Any(reward => reward.IsCharacterReward),
        });

    /// Shows the rewards that the player has doubled by watching an advertisement. They can't be doubled again.
    void ShowDoubled()
    {
        List<PlayerReward> same = [];
        // Collects the rewards in a separate list and asks for copies, so that adding up amounts
        // leaves the rewards of the old payload as they are.
        same.AddOrIncreaseAmount(payload.MainRewards, copyOnNew: true);
        // The main rewards move into one labeled group, so they must be emptied here or they would
        // appear twice. Parts not named here, such as FirstTimeOnlyRewards, stay in the payload.
        payload = payload with
        {
            MainRewards = [],
            LabeledRewards = [CompletionScreenPayloadCreator.Doubled(same)],
            DoubleRewardAd = null,
            DoubleRewardsAutoCollected = true
        };
        // The returned delay isn't needed, because the buttons are already visible when the player
        // can double.
        ShowRewards();
    }
}
