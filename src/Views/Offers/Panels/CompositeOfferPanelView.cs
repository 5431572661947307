/*
 * Shows a bundle of offers as cards joined by arrows or "or" signs. Build makes the header and an
 * empty container; Setup then clears that container, gets one rectangle per part from PlacesFor,
 * and adds a card and any separator for each. Show only refreshes what Setup left in the parts
 * list, so Setup has to run first for the same offer. A click on a card comes back through the Buy
 * callback given to its Init.
 */
using System.Numerics;
using Engine;
using Engine.Building;
using Engine.Drawing;
using Engine.Typography;
using Game.Kit;
using Game.Widgets.Timers;

namespace Game.Offers.Panels;

/// A panel with several offers: side by side, one below the other, or in rows of three.
public sealed class CompositeOfferPanelView : AbstractOfferPanelView<CompositeOfferViewModel>
{
    const float PartsWidth = 636, Gap = 12, SeparatorGap = 34, RowHeight = 606, ShortRowHeight = 552, BuyAllHeight = 184, GridStep = 318, Columns = 3;
    /// <summary>
    /// Holds one entry per part, in the order of offer.Parts. The arrow leads to that part from the
    /// one before it, and is null where no arrow stands.
    /// </summary>
    readonly List<(CompositeOfferPartView View, SpriteGraphic? Arrow)> parts = [];

    public required Label titleText { get; init; }
    public required Label subtitle { get; init; }
    public required Label description { get; init; }
    public required TextTimerVisuals timerVisuals { get; init; }
    public required SceneObject partsContainer { get; init; }

    public static CompositeOfferPanelView Build(SceneObject root)
    {
        root.Top(OfferPanelElements.Width, 430);
        var scenery = root.Scenery();
        var texts = root.Column(spacing: 2).Top(610, y: 62);
        return root.Add(new CompositeOfferPanelView
        {
            background = scenery,
            titleText = root.Text("", TextStyles.Title(38)).Aligned(Align.Start).AutoSize(20).TopLeft(450, 50, x: 26, y: 10),
            subtitle = texts.Text("", TextStyles.Bright(24)).Wrapped().Aligned(Align.Start).Top(610),
            description = texts.Text("", TextStyles.Bright(22)).Rich().Wrapped().Aligned(Align.Start).Top(610),
            timerVisuals = root.Countdown().TopRight(x: -20, y: 12),
            partsContainer = root.Child("Parts").Bottom(PartsWidth, 0, y: 16),
            giftButtons = root.AddGifts(2),
        });
    }

    protected override bool IsAbout(CompositeOfferViewModel shown, Offer offer) => shown.Has(offer);

    protected override void Setup(CompositeOfferViewModel offer)
    {
        titleText.Says(offer.Title);
        ShowText(subtitle, offer.Subtitle);
        ShowText(description, offer.Description);
        timerVisuals.SetRefreshMethod(() => offer.TimeRemainingSeconds, isStrict: true, onTimerFinished: offer.HandleOfferFinished);

        partsContainer.Clear();
        parts.Clear();
        var places = PlacesFor(offer);
        // The container reaches down to the lowest card edge. Max throws on an empty list, so an
        // offer needs at least one part.
        partsContainer.SizeDelta = new(PartsWidth, places.Max(place => place.Y + place.Height));
        var signs = partsContainer.Child("Joints").Fill();
        foreach (var (i, (x, y, width, height)) in places.Index())
        {
            // The limit is 445.2, so a full-width card of 636 is wide, while one of two cards
            // sharing a row is not.
            var part = CompositeOfferPartView.Build(partsContainer.Child($"Part {i + 1}").TopLeft(width, height, x, y), isWide: width > PartsWidth * .7f);
            part.Init(offer.Parts[i], Buy);
            parts.Add((part, AddSeparator(signs, offer.SeparatorBefore(i), i == 0 ? default : places[i - 1].Middle, places[i].Middle)));
        }
        if (offer.Rule == CompositeOfferPurchaseKind.OneOrAll) parts[^1].View.Tag("Shop.BuyAll", Palette.Purple).Top(y: -20);
        signs.Index = partsContainer.Children.Count - 1;          // the signs are drawn above the cards
    }

    /// Updates the offers of the panel. The arrow to an offer becomes bright when the one before it was bought.
    protected override void Show(CompositeOfferViewModel offer)
    {
        foreach (var (i, (view, arrow)) in parts.Index())
        {
            view.Refresh();
            // Parts[i - 1] needs i > 0, so SeparatorBefore must not give Arrow for the first part.
            arrow?.Grey(!offer.Parts[i - 1].DidPurchase);
        }
    }

    static void ShowText(Label label, string text)
    {
        label.RichText = text;
        label.Object.SetActive(text != "");
    }

    static SpriteGraphic? AddSeparator(SceneObject signs, CompositeOfferSeparatorKind separator, Vector2 from, Vector2 to)
    {
        // The midpoint of two centres lies in the gap: cards at 0 to 301 and 335 to 636 give
        // (150.5 + 485.5) / 2 = 318.
        var (middle, delta) = ((from + to) / 2, to - from);
        if (separator == CompositeOfferSeparatorKind.Or) signs.Plate("Loading.Or").TopLeft(x: middle.X, y: middle.Y).Object.Pivot = new(.5f);
        if (separator != CompositeOfferSeparatorKind.Arrow) return null;
        // Y grows downwards here. A mostly downward step turns the icon by 90, a step to the left
        // leaves it unturned, and other steps turn it by 180.
        var arrow = signs.Icon("arrow", 56).TopLeft(x: middle.X, y: middle.Y).Rotated(delta.Y > Math.Abs(delta.X) ? 90 : delta.X < 0 ? 0 : 180);
        arrow.Object.Pivot = new(.5f);
        return arrow;
    }

    static List<Place> PlacesFor(CompositeOfferViewModel offer)
    {
        var count = offer.Parts.Count;
        switch (offer.Arrangement)
        {
            case CompositeOfferLayoutKind.Column:
                var top = 0f;
                // The lambda adds to top as it runs, so it relies on the parts being visited once
                // and in order. The height includes the gap, which is taken off the card again.
                return [.. offer.Parts.Select(part =>
                {
                    var height = CompositeOfferViewModel.HeightInColumn(part.Offer.Rewards.Count);
                    top += height;
                    return new Place(0, top - height, PartsWidth, height - (offer.Rule == CompositeOfferPurchaseKind.Any ? Gap : Gap * 1.5f));
                })];
            case CompositeOfferLayoutKind.Grid:
                // This gives (636 - 2 * 12) / 3 = 204, so columns start at 0, 216 and 432.
                var width = (PartsWidth - (Columns - 1) * Gap) / Columns;
                return [.. Enumerable.Range(0, count).Select(i =>
                {
                    // In a chain, index 3 is row 1, column 0, which is mirrored to column 2. It
                    // thus lies right below index 2, and the arrow between them points straight
                    // down.
                    var (row, column) = Math.DivRem(i, (int)Columns);
                    // the direction alternates between rows
                    if (offer.Rule == CompositeOfferPurchaseKind.Chain && row % 2 == 1) column = (int)Columns - 1 - column;
                    return new Place(column * (width + Gap), row * GridStep, width, GridStep - Gap * 1.5f);
                })];
            default:
                // With OneOrAll, the last part leaves the row and takes the full width below it.
                // Three parts give two cards of (636 - 34) / 2 = 301, and a third from y 578 to
                // 762.
                var inRow = offer.Rule == CompositeOfferPurchaseKind.OneOrAll ? count - 1 : count;
                var gap = offer.Rule == CompositeOfferPurchaseKind.Any ? Gap : SeparatorGap;
                var share = (PartsWidth - (inRow - 1) * gap) / inRow;
                return [.. Enumerable.Range(0, count).Select(i => i < inRow ? new Place(i * (share + gap), 0, share, inRow < count ? ShortRowHeight : RowHeight)
                    : new Place(0, ShortRowHeight + 26, PartsWidth, BuyAllHeight))];
        }
    }

    readonly record struct Place(float X, float Y, float Width, float Height)
    {
        public Vector2 Middle => new(X + Width / 2, Y + Height / 2);
    }
}
