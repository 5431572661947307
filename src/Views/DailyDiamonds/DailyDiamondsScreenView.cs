/*
 * Shows the diamond mine, its upgrade values, the daily packs and the miner, and turns clicks into
 * collecting and upgrading. Refresh redraws these four parts when the screen is enabled and on
 * every DailyDiamondsChangedSignal while it is on. Between signals, the mine's timer notices newly
 * produced diamonds by comparing the manager's count with shownDiamonds and redraws the mine
 * alone. Collect and UpgradeMine change the manager but redraw nothing themselves. All amounts and
 * states are read afresh from the manager, and only the last displayed count is kept here.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Bars;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens;
using Game.Screens.Controllers;
using Game.Screens.Dialogs;
using Game.Shop;
using Game.Sounds;
using Game.Widgets.Audio;
using Game.Widgets.Timers;
using Game.Wording;
using Infrastructure.Formatting;
using Infrastructure.Localization;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.DailyDiamonds;

/// The screen of the diamond mine: its diamonds, its level, and the packs that give diamonds daily.
public sealed class DailyDiamondsScreenView : PresentableScreen, IUIControllerViewVoidPayload
{
    /// <summary>
    /// The steps by which the cart's pile grows above its smallest size, so ShowMine asks for pile
    /// sizes from 1 to 6.
    /// </summary>
    const int FullCart = 5;
    /// <summary>
    /// The avatar's scale is its parent's height divided by CharacterHeight, kept between the two
    /// limits: a height of 345 gives 3, 200 gives 1.74 and is raised to 2, and 460 gives 4 and is
    /// lowered to 3.6.
    /// </summary>
    const float SmallestCharacter = 2, LargestCharacter = 3.6f, CharacterHeight = 115;

    [Inject] readonly DailyDiamondsManager manager = null!;
    [Inject] readonly IAPBroker broker = null!;
    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;
    [Inject] readonly IAudioManager audio = null!;
    /// <summary>
    /// The count that ShowMine displayed last. SecondsUntilFull compares it with the manager's
    /// count, so anything that displays a new count must set it too, or the mine would be redrawn
    /// again and again.
    /// </summary>
    int shownDiamonds;

    public required Button backButton { get; init; }
    public required LoadCharacterAvatar character { get; init; }

    /// The icon above the head of the diamond mine's miner that shows that she is sleeping.
    public required SceneObject sleepingMarks { get; init; }
    public required SpriteGraphic mineImage { get; init; }
    public required SpriteGraphic mineLoad { get; init; }
    public required Label mineTitle { get; init; }
    public required Label diamonds { get; init; }
    public required TextTimerVisuals mineTimer { get; init; }
    public required Label mineNotice { get; init; }
    public required ActionButton collectButton { get; init; }
    public required GenericUpgradeComponentView levelComponent { get; init; }
    public required GenericUpgradeComponentView capacityComponent { get; init; }
    public required GenericUpgradeComponentView speedComponent { get; init; }
    public required ActionButton upgradeButton { get; init; }

    /// Visible if the diamond mine has reached its highest level.
    public required SceneObject maxLevelContainer { get; init; }
    public required IReadOnlyList<DailyDiamondsPackItem> packOffers { get; init; }
    public required DailyDiamondsPackItem activePackItem { get; init; }
    public required TopPanelController currencyPanel { get; init; }

    protected override void OnCreate()
    {
        backButton.Clicked += Close;
        collectButton.Clicked += Collect;
        upgradeButton.Clicked += AskForUpgrade;
    }

    protected override void OnEnable()
    {
        ListenWhileOn<DailyDiamondsChangedSignal>(Refresh);
        Refresh();
    }

    /// Updates whether the player can afford the diamond mine's next level, since he may have bought diamonds meanwhile.
    protected override void OnGainedFocus() => ShowDepth();

    /// <summary>
    /// Refresh runs at the next OnEnable, and its ShowCharacter loads an avatar again if there is
    /// none.
    /// </summary>
    protected override void OnDisable() => character.ClearCharacter();

    void Refresh()
    {
        ShowMine();
        ShowDepth();
        ShowPacks();
        // Not awaited, so the rest of the screen is up to date while the avatar is still loading.
        ShowCharacter().Forget();
    }

    void ShowMine()
    {
        var state = manager.GetMineState();
        shownDiamonds = manager.GetMineDiamondsToCollect();
        mineTitle.Text = "DailyDiamonds.DiamondMineProduction".Translate(("level", manager.MineLevel));
        // SetActiveState passes back the state that it was given, so the text is only filled in
        // when the label is visible. The same pattern guards the other optional parts of this
        // screen.
        if (diamonds.Object.SetActiveState(state != DiamondMineState.Locked)) diamonds.Text = shownDiamonds.ToGameString();
        mineNotice.Text = state switch
        {
            DiamondMineState.Full => "DailyDiamonds.MineIsFull".Translate(),
            DiamondMineState.Locked => "DailyDiamonds.DiamondMindNeedUnlock".Translate(),
            _ => "",
        };
        // The division is in whole numbers, so the pile grows in steps: with a capacity of 20, 7
        // diamonds give 1 + 35 / 20 = 2, and 20 diamonds give 6. An empty cart is hidden instead
        // of showing size 1.
        if (mineLoad.Object.SetActiveState(shownDiamonds > 0))
            mineLoad.Show(new ItemPile("diamond", 1 + FullCart * shownDiamonds / manager.CurrentLevelEconomy.capacity));
        // A partly filled mine can be collected too, not just a full one.
        collectButton.Object.SetActive(state is DiamondMineState.Collecting or DiamondMineState.Full);
        // When the timer finishes, ShowMine runs again and reads the new state. A full mine then
        // gets its notice and loses the timer.
        if (mineTimer.Object.SetActiveState(state is DiamondMineState.Empty or DiamondMineState.Collecting))
            mineTimer.SetRefreshMethod(SecondsUntilFull, isStrict: true, onTimerFinished: ShowMine);
    }

    /// The seconds until the mine is full. Also updates the mine when a new diamond was produced, since the timer calls this every second.
    long SecondsUntilFull()
    {
        // ShowMine gives the timer a new refresh method, so it is passed to Loop.Begin instead of
        // being called inside the timer's own callback. The conditions are checked again there,
        // because the screen may have been turned off or the count already redrawn by then.
        if (manager.GetMineDiamondsToCollect() != shownDiamonds) Loop.Begin(() =>
        {
            if (IsOn && manager.GetMineDiamondsToCollect() != shownDiamonds) ShowMine();
            return Task.CompletedTask;
        }).Forget();
        return manager.GetSecondsUntilMineIsFull();
    }

    void ShowDepth()
    {
        // The next level is null at the highest level. Its values then become null as well, which
        // makes the three components hide their arrows.
        var (now, next) = (manager.CurrentLevelEconomy, manager.NextLevel);
        levelComponent.UpdateDisplay(manager.MineLevel, next is null ? null : manager.MineLevel + 1);
        capacityComponent.UpdateDisplay(now.capacity, next?.capacity);
        speedComponent.UpdateDisplay(now.minutesPerDiamond, next?.minutesPerDiamond);
        maxLevelContainer.SetActive(next is null);
        // At the highest level there is no price to show, so the button is hidden and the rest is
        // skipped.
        if (!upgradeButton.Object.SetActiveState(next is not null)) return;
        upgradeButton.TopText = (manager.MineLevel == 0 ? "General.Unlock" : "DailyDiamonds.Upgrade").Translate();
        // Without a local player the comparison with null is false, so the price is shown as
        // unaffordable.
        upgradeButton.ShowPrice("diamond", now.upgradeCost.ToGameString(), canPay: LocalPlayer?.diamonds >= now.upgradeCost);
    }

    /// Shows the player's active pack of daily diamonds. If he has none, shows the packs for sale, provided that all of them are available.
    void ShowPacks()
    {
        // This is null without an active pack, but also if the broker has no daily item for its
        // id. In the second case nothing is shown at all, since the offers below depend on
        // manager.ActivePack itself.
        var active = manager.ActivePack is { } pack ? broker.TryGetIAP(pack.id) as IAPDailyItem : null;
        if (activePackItem.Object.SetActiveState(active is not null)) activePackItem.Init(active!);
        // OfType drops missing items and those of another kind, so a pack that is unavailable
        // makes the list shorter than packOffers.
        List<IAPDailyItem> offered = [.. GameConsts.DailyDiamonds.ORDERED_PACK_IDS.Select(broker.TryGetIAP).OfType<IAPDailyItem>()];
        // Equal counts also guarantee that each offer below has an item at its index. With three
        // offers and two available packs, all three stay hidden.
        var areOffered = manager.ActivePack is null && offered.Count == packOffers.Count;
        foreach (var (index, offer) in packOffers.Index())
            if (offer.Object.SetActiveState(areOffered)) offer.Init(offered[index]);
    }

    /// Loads the miner's avatar. She sleeps if the mine has no level and the player has no active pack of daily diamonds.
    async Task ShowCharacter()
    {
        var scale = Math.Clamp(character.Object.Parent!.Size.Y / CharacterHeight, SmallestCharacter, LargestCharacter);
        // Later refreshes keep the loaded avatar and only change its animations.
        if (character.Avatar is null)
            await character.LoadFromPool(DestroyToken, heroesMemoryPool,
                GameConsts.DailyDiamonds.CHARACTER_ID, nameof(DailyDiamondsScreenView), null, scale: scale);
        var isActive = manager.MineLevel > 0 || manager.ActivePack is not null;
        character.HeroAnimations?.SetIsMining(isActive);
        character.HeroAnimations?.SetIsSleeping(!isActive);
        // The offset grows with the avatar so that the icon stays above her head: at scale 2 it is
        // (-88, 184).
        if (sleepingMarks.SetActiveState(!isActive)) sleepingMarks.Position = new Vector2(-44, 92) * scale;
    }

    void Collect()
    {
        // A null result means that nothing was collected, so no reward is animated.
        if (manager.CollectDiamondMine() is { } minedDiamonds) QuickRewardCell.LoadQuickReward(minedDiamonds, mineImage, new(0, 50), isAnimated: true);
    }

    void AskForUpgrade()
    {
        // The kind completes the wording keys of the dialog below, so its two values must match
        // those keys.
        var (cost, kind) = (manager.CurrentLevelEconomy.upgradeCost, manager.MineLevel == 0 ? "Unlock" : "Upgrade");
        if (LocalPlayer?.diamonds < cost)
        {
            CharacterAlertDialog.LoadDiamondsNeededDialog(cost);
            return;
        }
        // The upgrade is passed as a callback and so depends on the player's answer. UpgradeMine
        // hands no cost over: the manager has the last word on whether the upgrade happens.
        var dialog = CharacterAlertDialog.LoadDiamondsSpendDialog(
            cost, $"DailyDiamonds.ConfirmDialog.Content.{kind}".Translate(), UpgradeMine, $"DailyDiamonds.ConfirmDialog.Title.{kind}".Translate(),
            CharacterAlertDialog.DialogSentiment.Positive);
        dialog.DiamondsButton.TopText = (kind == "Unlock" ? "General.Unlock" : "General.UpgradeVerb").Translate();
        dialog.RejectButton.Text = "General.Cancel".Translate();
    }

    void UpgradeMine()
    {
        if (manager.TryUpgradeMine()) audio.PlayRawClip(Effects.Done);
    }
}
