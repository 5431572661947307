/*
 * Lets the player fill the slots of a pack one by one and then buy it. The selection itself lives
 * in the view model: a click on a slot or a choice changes it there and then calls Refresh, and
 * Show draws slots, choices and price from it. Setup handles what is fixed for a pack, such as its
 * texts. Update moves the arrow in each frame towards the current slot, and the flying reward is
 * mere decoration that does not affect the selection.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Rewards;
using Game.Shop;
using Game.Widgets.Flights;
using Game.Widgets.Timers;
using Infrastructure.Waiting;

namespace Game.Offers.Panels;

/// A panel on which the player composes a pack: the slots at the top, and the possible rewards for the current slot below.
public sealed class PackBuilderOfferPanelView : AbstractOfferPanelView<PackBuilderOfferPanelViewModel>, IUpdate
{
    /// <summary>
    /// SlotStep is the distance between the centres of neighbouring cells: a cell of 104 leaves a
    /// gap of 18. ArrowSpeed is a rate per second: after 0.1 seconds, exp(-1.4), or about a
    /// quarter, of the arrow's distance remains, whatever the frame rate.
    /// </summary>
    const float SlotStep = 122, ArrowSpeed = 14;
    const int ChoicesInRow = 5;

    /// <summary>
    /// Views are reused and hidden when not needed, so the lists can be longer than the data. The
    /// position in a list equals the index of the slot or choice, on which Choose relies.
    /// </summary>
    readonly List<PackBuilderSingleSlotView> slots = [], choices = [];

    public required Label titleText { get; init; }
    public required Label subtitleText { get; init; }
    public required Label descriptionText { get; init; }
    public required SimpleBadgeView ribbon { get; init; }
    public required TextTimerVisuals mainTimerVisuals { get; init; }
    public required SceneObject selectionSlots { get; init; }
    public required SceneObject rewardsGallery { get; init; }
    public required SpriteGraphic slotArrow { get; init; }
    public required ActionButton purchaseButton { get; init; }

    public static PackBuilderOfferPanelView Build(SceneObject root)
    {
        root.Top(OfferPanelElements.Width, 740);
        var scenery = root.Scenery();
        var shelf = root.DarkPanel().Top(630, 134, y: 130);
        var field = root.SunkField().Top(630, 300, y: 312);
        field.Text("PackBuilder.Choose", TextStyles.Strong(24)).AutoSize(16).Top(580, 36, y: 12);
        // The initializers run in the written order, which is also the order of creation. The gift
        // buttons come last so that they lie above the other parts.
        return root.Add(new PackBuilderOfferPanelView
        {
            background = scenery,
            titleText = root.Text("", TextStyles.Title(40)).Aligned(Align.Start).AutoSize(22).TopLeft(430, 54, x: 28, y: 12),
            subtitleText = root.Text("", TextStyles.Bright(23)).Aligned(Align.Start).AutoSize(15).TopLeft(610, 28, x: 30, y: 66),
            descriptionText = root.Text("", TextStyles.Bright(20)).Rich().Aligned(Align.Start).AutoSize(14).TopLeft(610, 26, x: 30, y: 96),
            mainTimerVisuals = root.Countdown().TopRight(x: -20, y: 14),
            ribbon = root.Tag("", Palette.Red).TopRight(x: -18, y: -14).Rotated(-4),
            selectionSlots = shelf.Child("Slots").Center(0, PackBuilderSingleSlotView.Size),
            slotArrow = root.Icon("arrow", 48).Center(48, 48, y: 86).Rotated(-90),
            rewardsGallery = field.Child("Choices").Fill().Move(y: -18),
            purchaseButton = root.ActionButton("", Palette.Green, textSize: 38).Bottom(320, 94, y: 18),
            giftButtons = root.AddGifts(2),
        });
    }

    /// Moves the arrow to the slot of the pack for which the player is choosing a reward.
    public void Update() => PointAt(float.Lerp(PlaceOfCurrentSlot, slotArrow.Object.Position.X, MathF.Exp(-ArrowSpeed * Loop.UnscaledDelta)));

    protected override void OnCreate()
    {
        base.OnCreate();
        purchaseButton.Clicked += () =>
        {
            // Checks the state again at the click, because Interactable is only as recent as the
            // last Show.
            if (ViewModel is not { IsInPurchasableState: true } pack) return;
            pack.ReportPurchaseStart();
            Buy(pack.Offer);
        };
    }

    /// While the panel is visible, clears the selected rewards of the pack when the player has bought it.
    protected override void OnEnable()
    {
        base.OnEnable();
        ListenWhileOn<ShopPurchasedSuccessfullySignal>(purchase =>
        {
            // Ignores purchases of other items, which must not clear this selection.
            if (ViewModel is not { } pack || purchase.item != pack.Offer) return;
            pack.ResetPackSelection();
            Refresh();
        });
    }

    /// <summary>
    /// Compares ids, so a different object for the same offer counts as well.
    /// </summary>
    protected override bool IsAbout(PackBuilderOfferPanelViewModel shown, Offer offer) => shown.Id == offer.Id;

    protected override void Setup(PackBuilderOfferPanelViewModel pack)
    {
        titleText.Says(pack.TitleText);
        subtitleText.Says(pack.SubtitleText);
        descriptionText.RichText = pack.DescriptionText;
        if (ribbon.Object.SetActiveState(pack.RibbonText != "")) ribbon.Init(pack.RibbonText, Palette.Red);
        // Puts the arrow in place at once; otherwise it would glide over from where the previous
        // pack left it.
        PointAt(PlaceOfCurrentSlot);
    }

    protected override void Show(PackBuilderOfferPanelViewModel pack)
    {
        if (mainTimerVisuals.Object.SetActiveState(pack.ShouldShowTimer))
            mainTimerVisuals.SetRefreshMethod(() => pack.TimeRemainingSeconds, isStrict: true, onTimerFinished: pack.HandleOfferFinished);
        var groups = pack.PackBuilderData.RewardsGroups;
        // With inRow equal to the count, the slots form a single row. The current slot gets no
        // action, so a click on it shows the reward's details instead of selecting it again.
        Fill(slots, selectionSlots, groups.Count, inRow: groups.Count, (index, slot) =>
            slot.Init(groups[index].TryGetSelectedReward(), index == pack.CurrentlySelectedSlot,
                index == pack.CurrentlySelectedSlot ? null : () => Fill(index)));
        var group = pack.CurrentlySelectedGroup;
        // The selected choice keeps its action, because a second click on it takes the reward out
        // of the slot.
        Fill(choices, rewardsGallery, group.PossibleRewards.Count, ChoicesInRow, (index, choice) =>
            choice.Init(group.PossibleRewards[index], index == group.SelectedRewardIndex, () => Choose(index)));
        purchaseButton.ShowPriceOf(pack, pack.FreeText, pack.BuyButtonTopText);
        purchaseButton.Interactable = pack.IsInPurchasableState;
    }

    /// <summary>
    /// Must use the same formula as the layout of the slots, or the arrow would point beside them.
    /// Without a pack it is the centre.
    /// </summary>
    float PlaceOfCurrentSlot => ViewModel is { } pack ? PlaceOf(pack.CurrentlySelectedSlot, pack.PackBuilderData.RewardsGroups.Count) : 0;

    void PointAt(float x) => slotArrow.Object.Position = slotArrow.Object.Position with { X = x };

    /// <summary>
    /// Offsets are centred on zero: three cells stand at -122, 0 and 122, and two at -61 and 61.
    /// </summary>
    static float PlaceOf(int index, int of) => (index - (of - 1) / 2f) * SlotStep;

    /// <summary>
    /// Creates missing views, hides surplus ones and lays out the rest in centred rows before
    /// `show` fills them.
    /// </summary>
    static void Fill(List<PackBuilderSingleSlotView> views, SceneObject container, int count, int inRow, Action<int, PackBuilderSingleSlotView> show)
    {
        while (views.Count < count) views.Add(PackBuilderSingleSlotView.Build(container));
        // Rounds up, so that an incomplete last row counts.
        var rows = (count + inRow - 1) / inRow;
        foreach (var (i, view) in views.Index())
        {
            if (!view.Object.SetActiveState(i < count)) continue;
            var (row, column) = Math.DivRem(i, inRow);
            // The last row is centred by its own length. With 7 choices and 5 in a row, the first
            // five stand at y = 61, and the other two at x = -61 and 61, y = -61.
            view.Center(x: PlaceOf(column, Math.Min(inRow, count - row * inRow)), y: ((rows - 1) / 2f - row) * SlotStep);
            show(i, view);
        }
    }

    /// <summary>
    /// Makes a slot the current one without changing its reward. After the refresh, the choices are
    /// those of this slot, and Update lets the arrow follow.
    /// </summary>
    void Fill(int slot)
    {
        ViewModel!.OnSlotSelectionChanged(slot);
        Refresh();
    }

    /// Puts a reward into the current slot of a pack whose rewards the player selects himself, or removes it if it was already selected.
    void Choose(int choice)
    {
        // The slot is read before the selection changes, so that the reward flies to the slot it
        // was chosen for even if the view model moves on to another.
        var (pack, slot) = (ViewModel!, ViewModel!.CurrentlySelectedSlot);
        var isTaken = pack.CurrentlySelectedGroup.SelectedRewardIndex == choice;
        // Starts before Refresh, while the view at this index still shows the clicked reward.
        // Removing a reward has no animation.
        if (!isTaken) AnimateReward(pack.CurrentlySelectedGroup.PossibleRewards[choice], choices[choice], slots[slot]);
        pack.OnRewardSelectionChanged(isTaken ? null : choice);
        Refresh();
    }

    /// <summary>
    /// Throws a temporary copy, so the choice itself stays where it is.
    /// </summary>
    void AnimateReward(PlayerReward reward, ISceneElement from, ISceneElement to)
    {
        var thrown = this.Child("Thrown").Center(PackBuilderSingleSlotView.Size, PackBuilderSingleSlotView.Size);
        thrown.RewardCell(reward, PackBuilderSingleSlotView.Size);
        thrown.WorldPosition = from.WorldPosition;
        var flight =
            thrown.Add(new FlyToTargetAnimation { animatedObject = thrown, animationDuration = .3f, scalingPercent = .9f, rotationAmount = 0, squash = false });
        flight.Init(to);
        // Nobody waits for the flight, so the player can go on choosing. The copy is destroyed
        // only once it has arrived.
        Run(async _ =>
        {
            await flight.FlyTo();
            thrown.Destroy();
        }).Forget();
    }
}
