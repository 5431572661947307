/*
 * Presents the current offer of a view model holder, which may stand for one offer or a series.
 * Build creates the controls, OnCreate connects them, and Show fills them from holder.Current
 * through one helper for each area. Picking a tab stores its index in the view model and
 * refreshes, so the holder decides which offer is current. The character loads asynchronously, and
 * LoadHero therefore checks the view model again when loading ends.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Input;
using Engine.Typography;
using Game.Avatars;
using Game.Avatars.Slots;
using Game.Characters;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Rewards;
using Game.Screens.Controllers;
using Game.StaticData.Economy;
using Game.Widgets.Badges;
using Game.Widgets.Pictures;
using Game.Widgets.Timers;
using Game.Widgets.Toggles;
using Game.Wording;
using Infrastructure.Waiting;
using Infrastructure.Wiring;

namespace Game.Offers.Panels;

/// The default panel of an offer: title, rewards, a character, the remaining time and the price. For a series of offers, it has a tab for each of them, and
/// continues with the next one after a purchase.
public sealed class GenericShopOfferPanelView : AbstractOfferPanelView<IOfferPanelViewModelHolder>
{
    /// <summary>
    /// MaxTabs is the number of tab buttons made in advance; ShowArrowTabs hides those not needed.
    /// LongestSeal is the longest ribbon text, in characters, that goes on the round seal.
    /// </summary>
    const int MaxTabs = 8, LongestSeal = 5;
    /// <summary>
    /// HeroX is shared by the glow, the reward image and the character, so that all three stay on
    /// one vertical line.
    /// </summary>
    const float HeroScale = 2.9f, DragonScale = 2.2f, HeroX = 186;
    const float GalleryWidth = 362, GalleryBesideHero = 300;
    static readonly Vector2 heroRoom = new(270, 392);

    [Inject] readonly IHeroesMemoryPool heroesMemoryPool = null!;
    [Inject] readonly IRewardTypeToDiamondsConverter diamondConverter = null!;
    [Inject] readonly IUIController<CalendarClickedEventArgs> calendar = null!;

    public required Label titleText { get; init; }
    public required Label subtitleText { get; init; }
    public required Label descriptionText { get; init; }
    public required OfferPanelRewardsGalleryView rewardsGallery { get; init; }
    public required LoadCharacterAvatar heroHolder { get; init; }

    /// The image of the offer's most valuable reward. Shown if the offer has no character to display.
    public required SpriteGraphic mainReward { get; init; }
    public required TextTimerVisuals mainTimer { get; init; }
    public required SceneObject timerContainerForPack { get; init; }
    public required TextTimerVisuals packTimer { get; init; }
    public required RewardCell nextPackRewardCell { get; init; }
    public required ActionButton purchaseButton { get; init; }
    public required PanelNotificationController collectBadge { get; init; }
    public required SceneObject purchaseLock { get; init; }
    public required ActionButton calendarButton { get; init; }
    public required SimpleBadgeView calendarBadge { get; init; }
    public required SpriteGraphic ribbonSeal { get; init; }
    public required Label ribbonSealText { get; init; }
    public required SimpleBadgeView ribbonTag { get; init; }
    public required BonusOffer bonusOffer { get; init; }
    public required SceneObject arrowTabs { get; init; }
    public required SingleTogglePicker arrowTogglePicker { get; init; }
    public required IReadOnlyList<ArrowTabSwitchButtonView> arrowTabSwitchButtons { get; init; }

    protected override string DefaultBackground => OfferPanelBackgrounds.DEFAULT_REGULAR_OFFER_BACKGROUND_NAME;

    public static GenericShopOfferPanelView Build(SceneObject root)
    {
        root.Top(OfferPanelElements.Width, 430);
        var scenery = root.Scenery();
        var stage = root.Viewport().Fill(inset: 7);
        stage.Paint(new Glow(0xFFF3C0, .75f)).Center(520, 520, x: HeroX, y: -20);
        var seal = root.Paint(new SaleStarBadge()).TopRight(113, 113, x: -14, y: 12);
        var tabs = root.Child("Tabs").TopLeft(620, 69, x: 26, y: 78);
        var group = new ToggleGroup();
        ArrowTabSwitchButtonView[] switches =
            [.. Enumerable.Range(0, MaxTabs).Select(index => tabs.ArrowTabSwitch($"{index + 1}", group, isLast: true).TopLeft(62, 62, x: index * 79))];
        // The first tab has no predecessor, so it gets no arrow.
        foreach (var tab in switches[1..]) tab.Icon("arrow", 24).Left(x: 3).Mirrored();
        // The block for the next reward takes the same corner as the purchase button. The button
        // is made after it and is drawn above it.
        var waiting = root.Child("NextReward").BottomLeft(260, 90, x: 28, y: 22);
        var button = root.ActionButton("", Palette.Green, textSize: 36).BottomLeft(250, 94, x: 26, y: 20);
        var timer = root.Countdown().BottomLeft(144, 44, x: 284, y: 40);          // narrow enough to stay in front of the character
        timer.displayText.AutoSize(14).Left(88, 44, x: 46);
        var days = root.IconButton("calendar", Palette.Purple, iconSize: 50).BottomRight(76, 76, x: -20, y: 20);
        return root.Add(new GenericShopOfferPanelView
        {
            background = scenery,
            mainReward = stage.Child("MainReward").Add(new SpriteGraphic()).Center(220, 220, x: HeroX, y: -12),
            heroHolder = stage.Child("Feet").Bottom(0, 0, x: HeroX, y: 18).Add(new LoadCharacterAvatar()),
            titleText = root.Text("", TextStyles.Title(44)).Wrapped().Aligned(Align.Start).AutoSize(24).TopLeft(430, 66, x: 28, y: 14),
            subtitleText = root.Text("", TextStyles.Bright(23)).Aligned(Align.Start).AutoSize(15).TopLeft(430, 30, x: 30, y: 80),
            descriptionText = root.Text("", TextStyles.Bright(20)).Rich().Wrapped().Aligned(Align.Start, Align.Start).AutoSize(14)
                .TopLeft(430, 50, x: 30, y: 110),
            rewardsGallery = OfferPanelRewardsGalleryView.Build(root, isFromLeft: true, largestCell: 124),
            mainTimer = timer,
            timerContainerForPack = waiting,
            nextPackRewardCell = waiting.EmptyRewardCell(84).Left(),
            packTimer = waiting.Countdown().Left(x: 96),
            purchaseButton = button,
            collectBadge = button.Badges(),
            purchaseLock = button.Icon("lock", 46).TopRight(x: 10, y: -14).Hidden().Object,
            calendarButton = days,
            calendarBadge = days.Tag("", Palette.Purple).Top(y: -20),
            ribbonSeal = seal,
            ribbonSealText = seal.Text("", TextStyles.Title(33)).AutoSize(18).Fill(inset: 12),
            ribbonTag = root.Tag("", Palette.Red).TopRight(x: -18, y: -12).Rotated(-4),
            bonusOffer = root.Add(new BonusOffer { sign = root.Tag("General.Bonus", Palette.Purple).TopLeft(x: 22, y: -14).Rotated(4).Object }),
            arrowTabs = tabs,
            arrowTabSwitchButtons = switches,
            arrowTogglePicker = tabs.Add(new SingleTogglePicker { Options = [.. switches.Select(tab => tab.toggle)] }),
            giftButtons = root.AddGifts(4),
        });
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        purchaseButton.Clicked += Choose;
        calendarButton.Clicked += ShowCalendar;
        // The index is stored before Refresh, because the refresh reads the chosen offer from the
        // view model.
        arrowTogglePicker.OnOptionSelected += index =>
        {
            ViewModel!.SelectedArrowTab = index;
            Refresh();
        };
    }

    /// <summary>
    /// Releases the character when the panel is disabled. The holder then no longer has its id, so
    /// ShowHero loads it again the next time.
    /// </summary>
    protected override void OnDisable() => heroHolder.ClearCharacter();
    /// <summary>
    /// A composite holder answers for all the offers it contains, while other holders match by
    /// their own id only.
    /// </summary>
    protected override bool IsAbout(IOfferPanelViewModelHolder shown, Offer offer)
        => shown is CompositeOfferViewModel chain ? chain.Has(offer) : offer.Id == shown.Id;

    protected override void Show(IOfferPanelViewModelHolder holder)
    {
        // Without a current offer, the panel keeps what it showed before.
        if (holder.Current is not { } offer) return;
        titleText.Says(offer.TitleText);
        // The tabs start at y 78 and are 69 high, where the subtitle and the description stand, so
        // both texts are emptied for a series.
        subtitleText.Says(holder.ArrowTabsCount > 0 ? "" : offer.SubtitleText);
        descriptionText.RichText = holder.ArrowTabsCount > 0 ? "" : offer.DescriptionText;
        ShowRibbon(offer);
        // leaves the character's weapon visible
        rewardsGallery.BottomLeft(holder.CharacterAvatar is null ? GalleryWidth : GalleryBesideHero, 150, x: 28, y: 124);
        if (rewardsGallery.Object.SetActiveState(offer.ShouldShowRewardsGallery)) rewardsGallery.Init(offer.Rewards);
        if (mainTimer.Object.SetActiveState(offer.ShouldShowTimer))
            mainTimer.SetRefreshMethod(() => offer.TimeRemainingSeconds, isStrict: true, onTimerFinished: offer.HandleOfferFinished);
        // Only the starter offer allows bonuses. The value is set on each call, as the same panel
        // can go on to another offer.
        bonusOffer.AllowBonuses = offer.AnalyticsId == GameConsts.Shop.Offers.OFFER_STARTER_ID;
        ShowPack(offer);
        purchaseButton.ShowOffer(offer);
        collectBadge.ShowRewardNotification(offer.ShouldShowCollectNotification);
        purchaseLock.SetActive(offer.IsLocked);
        ShowArrowTabs(holder);
        ShowHero(holder);
    }

    /// <summary>
    /// Chooses between two forms by text length: "-50%" has 4 characters and goes on the seal,
    /// "BEST DEAL" has 9 and goes on the tag. An empty text hides both.
    /// </summary>
    void ShowRibbon(OfferPanelViewModel offer)
    {
        var (text, rgbColor) = (offer.RibbonText, offer.IsBonus ? Palette.Purple : Palette.Red);
        ribbonSeal.Object.SetActive(text.Length is > 0 and <= LongestSeal);
        ribbonSeal.Show(new SaleStarBadge(offer.IsBonus));
        ribbonSealText.Says(text);
        if (ribbonTag.Object.SetActiveState(text.Length > LongestSeal)) ribbonTag.Init(text, rgbColor);
    }

    /// Shows what only packs have that give their rewards over several days: a button for the calendar of these days, and the next reward.
    void ShowPack(OfferPanelViewModel offer)
    {
        calendarButton.Object.SetActive(offer.IsPack);
        if (calendarBadge.Object.SetActiveState(offer.CalendarBadgeText != "")) calendarBadge.Init(offer.CalendarBadgeText, Palette.Purple);
        // Without a next reward the block is hidden, and the cell and the timer keep their old
        // contents.
        if (!timerContainerForPack.SetActiveState(offer.NextPackReward is not null)) return;
        nextPackRewardCell.LoadReward(offer.NextPackReward!);
        // When the countdown ends, Refresh reads the pack again, so the panel can move on to the
        // tier that follows.
        packTimer.SetRefreshMethod(() => offer.NextUnlockedTierSeconds, isStrict: true, onTimerFinished: Refresh);
    }

    void ShowArrowTabs(IOfferPanelViewModelHolder holder)
    {
        if (!arrowTabs.SetActiveState(holder.ArrowTabsCount > 0)) return;
        // Goes through all prepared buttons and not just the needed ones, since a series shown
        // earlier may have had more tabs.
        foreach (var (index, tab) in arrowTabSwitchButtons.Index())
            if (index < holder.ArrowTabsCount)
                tab.Initialize(index == holder.SelectedArrowTab, holder.IsArrowTabChecked(index), holder.IsArrowTabSpecial(index));
            else tab.Object.SetActive(false);
        arrowTogglePicker.InitWithSelectedOption(holder.SelectedArrowTab);
    }

    void ShowHero(IOfferPanelViewModelHolder holder)
    {
        // The image stands in for a missing character and needs at least one reward, which also
        // keeps MaxBy from returning null. Rewards are compared by their diamond price with the
        // amount included, and the first one wins a tie.
        if (mainReward.Object.SetActiveState(holder is { CharacterAvatar: null, Current.Rewards: [_, ..] }))
            mainReward.Show(RewardUtils.RewardToSprite(
                holder.Current!.Rewards.MaxBy(reward => diamondConverter.GetDiamondConversionPriceForReward(reward, 1, considerAmount: true))!));
        // Show can run often for the same offer, for example after a tab is picked. Comparing the
        // ids avoids loading a character that is already there.
        if (holder.CharacterAvatar is not { } hero) heroHolder.ClearCharacter();
        else if (heroHolder.CharacterBaseId != hero.BaseId) LoadHero(hero, $"offer_{holder.Id}").Forget();
    }

    /// Loads the character that is shown with the offer. Removes it again if the panel shows another offer meanwhile.
    async Task LoadHero(ICharacter hero, string poolTag)
    {
        await heroHolder.LoadFromPool(DestroyToken, heroesMemoryPool, hero.BaseId,
            poolTag, hero, shouldLookRight: false, hero.IsDragon ? DragonScale : HeroScale,
            shouldIgnoreLruCap: true, room: heroRoom);
        // The view model may have changed during the await. If character A arrives when the panel
        // already shows B, or no character, the ids differ and A is removed.
        if (heroHolder.CharacterBaseId != ViewModel?.CharacterAvatar?.BaseId) heroHolder.ClearCharacter();
    }

    /// <summary>
    /// The main button buys the offer, unless the offer asks for its calendar to be opened instead.
    /// </summary>
    void Choose()
    {
        if (ViewModel?.Current is not { } offer) return;
        if (offer.OpensCalendar) ShowCalendar();
        else Buy(offer.Offer);
    }

    /// <summary>
    /// Used by both the calendar button and the main button. Nothing opens if the current offer is
    /// not a pack.
    /// </summary>
    void ShowCalendar()
    {
        if (ViewModel?.Current is { IsPack: true } offer) calendar.Show(offer.Calendar).Forget();
    }
}
