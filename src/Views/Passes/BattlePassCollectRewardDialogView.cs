/*
 * Offers the free reward of one level together with the rewards waiting on the paid tracks of the
 * same pass. UpdatePayload must set the pass and the level before Refresh runs, since everything
 * shown is read from them. The buttons only start a collection or request the purchase offer; the
 * dialog follows the result through BattlePassDataChangedSignal, which leads to Refresh. Refresh
 * closes the dialog once neither part has anything left to do. The scene builder at the end
 * creates the elements in their empty state.
 */
using Engine;
using Engine.Building;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Wording;
using Infrastructure.Localization;
using Infrastructure.Signals;
using Infrastructure.Wiring;
using static Game.Passes.BattlePassTierRewardType;

namespace Game.Passes;

/// Shows the free reward of a level, and everything that the paid tracks would give now. If the player buys one, he can collect its rewards here.
public sealed class BattlePassCollectRewardDialogView : ModalPopup, IUIControllerView<ShowBattlePassCollectRewardDialogSignal>
{
    [Inject] readonly IPassManagerProvider passes = null!;
    [Inject] readonly PassConfigurationsHolder configurations = null!;
    [Inject] readonly BattlePassRewardsCollectionHandler rewardCollector = null!;
    [Inject] readonly IProjectContextSignalBus signals = null!;

    IBattlePassManager pass = null!;
    /// <summary>
    /// Serves both as the key in perLevelData and as the position in LevelDefinitions, so the two
    /// numberings must agree.
    /// </summary>
    int level;
    (List<PlayerReward> Premium, List<PlayerReward> Elite) shown = ([], []);
    /// <summary>
    /// Once true, Refresh no longer recalculates the shown rewards, so those just collected stay
    /// visible under their overlay.
    /// </summary>
    bool didCollectHigherTiers;

    public required RewardCell freeReward { get; init; }
    public required ActionButton collectFreeButton { get; init; }
    public required SceneObject freeCollectCompletedContainer { get; init; }
    public required RewardsPanel premiumRewardsPanel { get; init; }
    public required Label premiumSectionSubtitle { get; init; }
    public required ActionButton purchasePremiumButton { get; init; }
    public required SimpleBadgeView purchaseRibbon { get; init; }
    public required ActionButton collectPremiumButton { get; init; }
    public required SceneObject premiumPurchaseCompletedContainer { get; init; }

    /// <summary>
    /// Missing progress or a missing record for the level gives null, which also counts as
    /// collected, so no collect button appears.
    /// </summary>
    bool DidCollectFreeReward => pass.CurrentCycleProgress?.perLevelData.GetValueOrDefault(level)?.CanCollect(FreeTier) != true;

    public void UpdatePayload(ShowBattlePassCollectRewardDialogSignal payload)
    {
        (pass, level) = (passes.GetManager(payload.PassType), payload.LevelIndex);
        shown = (RewardsOf(PremiumTier), RewardsOf(EliteTier));
        // Without premium rewards this part counts as finished from the start, and collecting the
        // free reward is enough to close the dialog.
        didCollectHigherTiers = shown.Premium.Count == 0;
    }

    protected override void OnCreate()
    {
        collectFreeButton.Clicked += () => rewardCollector.HandleSingleRewardCollection(pass.PassType, level, FreeTier);
        // Changes nothing here by itself: the purchase button gives way to the collect button when
        // a later Refresh finds the pass upgraded.
        purchasePremiumButton.Clicked += () => signals.TryFire(new ShowBattlePassShowPremiumOfferPopupSignal(pass.PassType,
            GameConsts.Pass.Analytics.PremiumPassSources.COLLECT_FREE_REWARDS_DIALOG));
        collectPremiumButton.Clicked += () =>
        {
            // Must be set before collecting: a Refresh during the collection would otherwise
            // rebuild the lists without the rewards just taken.
            didCollectHigherTiers = true;
            // Depends on the order of ToRewardTypes, because its first entry is left out of this
            // collection.
            rewardCollector.CollectRewardsOfTiers(pass.PassType, [.. pass.SubscriptionState.ToRewardTypes().Skip(1)]);
        };
    }

    protected override void OnEnable()
    {
        ListenWhileOn<BattlePassDataChangedSignal>(changed =>
        {
            if (changed.PassType == pass.PassType) Refresh();
        });
        ListenWhileOn<BattlePassCycleEndedSignal>(ended =>
        {
            // The level and rewards shown belong to the cycle that has ended, so the dialog
            // doesn't stay open for the next one.
            if (ended.PassType == pass.PassType) CloseIfShowing();
        });
        Refresh();
    }

    /// Updates the rewards that the player can collect for a level of the pass. Collected ones stay visible.
    void Refresh()
    {
        // A purchase can shorten the lists: a player who now owns Premium but isn't eligible for
        // Elite no longer sees the Elite rewards.
        if (!didCollectHigherTiers) shown = (RewardsOf(PremiumTier), RewardsOf(EliteTier));
        if (DidCollectFreeReward && didCollectHigherTiers)
        {
            CloseIfShowing();
            return;
        }
        // The index covers the ordinary levels only; the repeating final level is held separately,
        // as RewardsOf shows.
        var definition = pass.CurrentCycleDefinition.ProgressionConfig.LevelDefinitions[level];
        freeReward.LoadReward(pass.GetRewardState(definition, FreeTier).Reward!, new() { shouldShowCollectedOverlay = DidCollectFreeReward });
        collectFreeButton.Object.SetActive(!DidCollectFreeReward);
        freeCollectCompletedContainer.SetActive(DidCollectFreeReward);

        premiumRewardsPanel.ShowRewards(shown.Premium,
            labeledRewards: [new(shown.Elite, ShouldShowFirst: true, ILabeledData.LabelType.TopLeftBadge, "elite-pass-bg-color", "Pass.Elite".Translate())],
            options: new() { shouldSortRewards = true, allowProgressBar = true, shouldShowCollectedOverlay = didCollectHigherTiers });
        premiumSectionSubtitle.Text = didCollectHigherTiers ? ""
            : (pass.IsPremiumPassOrHigher ? "Pass.PostPurchasePremiumSection" : "Pass.PrePurchasePremiumSection").Translate();
        purchasePremiumButton.Object.SetActive(!pass.IsPremiumPassOrHigher);
        purchasePremiumButton.SetIcon(configurations.GetPremiumPassIcon(pass.PassType));
        collectPremiumButton.Object.SetActive(pass.IsPremiumPassOrHigher && !didCollectHigherTiers);
        premiumPurchaseCompletedContainer.SetActive(didCollectHigherTiers);
        // The ribbon text is looked up only while the ribbon is visible, which needs an unbought
        // pass whose next tier is the final one.
        if (purchaseRibbon.Object.SetActiveState(!pass.IsPremiumPassOrHigher && pass.GetNextTierInfo().IsFinal))
            purchaseRibbon.Init(configurations.GetPassConfiguration(pass.PassType).PremiumPurchaseRibbonLocalizationKey.Translate(), Palette.Red);
    }

    /// All rewards of this track that aren't collected yet, for the levels that the player has reached in the pass. Works also for a track that he doesn't
    /// own.
    List<PlayerReward> RewardsOf(BattlePassTierRewardType track)
    {
        List<PlayerReward> found = [];
        // Eligibility matters only after a purchase. Before it, both paid tracks are listed as a
        // preview; afterwards, a track that the subscription doesn't cover gives an empty list, as
        // does one that the pass doesn't support.
        if (pass.IsPremiumPassOrHigher && !pass.SubscriptionState.IsEligible(track) || !pass.SupportedRewardTypes.Contains(track)) return found;
        var progression = pass.CurrentCycleDefinition.ProgressionConfig;
        // Levels without a progress record are skipped. The reward is multiplied by its remaining
        // collections, so a final level that can still be collected 3 times adds its reward
        // threefold.
        foreach (var reached in progression.LevelDefinitions.Append(progression.RepeatingFinalLevel))
            if (pass.CurrentCycleProgress?.perLevelData.GetValueOrDefault(reached.Level) is { } record && record.CanCollect(track)
                && pass.GetRewardState(reached, track).Reward is { } reward) found.AddMultipliedReward(reward, record.GetRemainingCollections(track));
        return found;
    }
}

public static class BattlePassCollectRewardDialogScene
{
    public const string Name = "BattlePassCollectRewardDialogScene";

    [SceneBuilder(Name)]
    public static BattlePassCollectRewardDialogView Build(SceneObject root)
    {
        var backdrop = root.BlurBehind();
        var dialog = root.Dialog("General.Rewards", width: 660, height: 960);
        var free = dialog.SunkField().Top(596, 184, y: 84);
        var place = dialog.DarkPanel().Top(596, 640, y: 286);
        place.Text("Pass.PremiumPass", TextStyles.Title(38)).AutoSize(24).Top(480, 52, y: 14);
        // Shares its place and size with the premium collect button, which therefore starts
        // hidden; Refresh never activates both, as one needs an unbought pass and the other a
        // bought one.
        var buy = place.ActionButton("Pass.Activate.GeneralText", Palette.Yellow, textSize: 38, icon: "crown").AsDefault().Bottom(470, 96, y: 22);
        var (collectFree, collectPremium) = (Collect(free).Right(300, 92, x: -34), Collect(place).Bottom(470, 96, y: 22).Hidden());
        (buy.Object.Name, collectFree.Object.Name, collectPremium.Object.Name) = ("BuyPass", "CollectFree", "CollectPremium");
        return root.Add(new BattlePassCollectRewardDialogView
        {
            background = backdrop.Touchable(),
            closeButton = dialog.CloseButton(),
            freeReward = free.EmptyRewardCell(132).Left(x: 28),
            collectFreeButton = collectFree,
            freeCollectCompletedContainer = free.Icon("tick", 90).Right(x: -130).Hidden().Object,
            premiumSectionSubtitle = place.Text("", TextStyles.Light(25)).Wrapped().AutoSize(17).Top(540, 60, y: 68),
            premiumRewardsPanel = place.RewardsPanel(cellSize: 118).FullHeight(560, top: 134, bottom: 132),
            purchasePremiumButton = buy,
            purchaseRibbon = buy.Tag("", Palette.Red).TopRight(x: 10, y: -16).Hidden(),
            collectPremiumButton = collectPremium,
            premiumPurchaseCompletedContainer = place.Icon("tick", 96).Bottom(y: 22).Hidden().Object,
        });

        static ActionButton Collect(ISceneElement parent) => parent.ActionButton("General.Collect", Palette.Green, textSize: 36).AsDefault();
    }
}
