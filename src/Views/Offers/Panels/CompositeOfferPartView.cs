/*
 * Shows one offer of a bundle and reports a click on its button to the owner. Build lays out the
 * card in a wide or a narrow form, and Init then binds it to a view model and a callback. Refresh
 * can run any number of times after Init; it reads the view model again and compares the lock with
 * the state remembered from the last call.
 */
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Kit.Surfaces;
using Game.Widgets.Badges;

namespace Game.Offers.Panels;

/// One of several offers on a panel: a card with its rewards and price.
public sealed class CompositeOfferPartView : Component
{
    const float PopSeconds = .5f;

    OfferPanelViewModel? viewModel;
    Action<Offer>? chosen;
    /// <summary>
    /// The lock state at the last Refresh, kept to notice the moment when the offer is unlocked.
    /// </summary>
    bool wasLocked;

    public required Label subtitle { get; init; }
    public required OfferPanelRewardsGalleryView gallery { get; init; }
    public required ActionButton purchaseButton { get; init; }
    public required PanelNotificationController collectBadge { get; init; }
    public required SimpleBadgeView ribbon { get; init; }
    public required SpriteGraphic soldoutOverlay { get; init; }
    public required SceneObject lockIcon { get; init; }
    public required SceneObject openLock { get; init; }

    /// Creates the card of an offer. Wide cards have the price at the right, others at the bottom.
    public static CompositeOfferPartView Build(SceneObject place, bool isWide)
    {
        var card = place.Card().Fill();
        var title = card.Text("", TextStyles.Strong(24)).Wrapped().AutoSize(15);
        var goods = OfferPanelRewardsGalleryView.Build(card, isFromLeft: isWide, largestCell: isWide ? 112 : 148);
        var button = card.ActionButton("", Palette.Green, textSize: 28);
        if (isWide)
        {
            title.Aligned(Align.Start).TopLeft(400, 30, x: 20, y: 9);
            // The anchors set below span the card's height, so -54 means 54 less than the card and
            // not a size of its own.
            goods.Place(new(0, .5f), width: 400, height: -54, x: 18, y: -15);
            (goods.Object.AnchorMin, goods.Object.AnchorMax) = (new(0, 0), new(0, 1));
            button.Right(190, 84, x: -18, y: -4);
        }
        else
        {
            title.DockTop(42).Object.SizeDelta = new(-28, 42);
            title.Move(y: -24);                                   // places the title below the lock in the corner
            // The gallery stretches with the card, and the negative size keeps room for title and
            // button: a card 300 high leaves 300 - 164 = 136.
            goods.Fill(sides: 12, ends: 0);
            (goods.Object.SizeDelta, goods.Object.Position) = (new(-24, -164), new(0, 16));
            button.DockBottom(80).Object.SizeDelta = new(-24, 80);
            button.Object.Position = new(0, 14);
        }
        // Later children are drawn above earlier ones. The sold-out overlay is therefore made
        // after title, rewards and button, which it covers, but before the ribbon and the lock
        // icons.
        return place.Add(new CompositeOfferPartView
        {
            subtitle = title,
            gallery = goods,
            soldoutOverlay = card.Paint(new CellOverlay(130)).Fill(inset: 3).Hidden(),
            purchaseButton = button,
            collectBadge = button.Badges(),
            ribbon = card.Tag("", Palette.Red).TopLeft(x: -8, y: -14).Rotated(5),
            lockIcon = card.Icon("lock", 50).TopRight(x: 10, y: -14).Object,
            openLock = card.Icon("unlock", 66).TopRight(x: 14, y: -18).FadesAway(wait: .2f, PopSeconds).Hidden().Object,
        });
    }

    /// <summary>
    /// Takes over the current lock state before the first Refresh, so a card that starts unlocked
    /// does not show the opening lock.
    /// </summary>
    public void Init(OfferPanelViewModel offer, Action<Offer> onChosen)
    {
        (viewModel, chosen, wasLocked) = (offer, onChosen, offer.IsLocked);
        subtitle.Says(offer.TitleText);
        gallery.Init(offer.Rewards);
        if (ribbon.Object.SetActiveState(offer.RibbonText != "")) ribbon.Init(offer.RibbonText, offer.IsBonus ? Palette.Purple : Palette.Red);
        Refresh();
    }

    /// Updates the offer's price, its lock and its sold-out mark.
    public void Refresh()
    {
        var offer = viewModel!;
        purchaseButton.ShowOffer(offer);
        collectBadge.ShowRewardNotification(offer is { IsButtonInteractable: true, ShouldShowCollectButton: true });
        soldoutOverlay.Object.SetActive(!offer.Offer.IsInStock);
        lockIcon.SetActive(offer.IsLocked);
        // Runs once per unlocking: after locked, then unlocked, wasLocked becomes false and later
        // calls skip it.
        if (wasLocked && !offer.IsLocked) openLock.SetActive(true);
        wasLocked = offer.IsLocked;
    }

    /// <summary>
    /// The handler reads the fields at the time of the click, so it is attached only once and does
    /// nothing before Init.
    /// </summary>
    protected override void OnCreate() => purchaseButton.Clicked += () => chosen?.Invoke(viewModel!.Offer);
}
